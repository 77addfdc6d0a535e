// The shared parts that screens are put together from.
export { Bar } from './kit/Bar'
export { BackButton, Button, CostButton, IconButton, type Meaning, VideoButton } from './kit/Button'
export { Cell, cardFrames, cellFrames, HeroCard } from './kit/Card'
export { FitRow } from './kit/FitRow'
export { IconText } from './kit/IconText'
export { Badge, Cost, Tag } from './kit/Marks'
export {
  Goods,
  NightPanel,
  OwnRow,
  Panel,
  Pill,
  PlainPanel,
  Plank,
  Row,
  Sheet,
  TitlePlate,
  Well,
} from './kit/Panel'
export { Dim, Popup } from './kit/Popup'
export { SideButton } from './kit/SideButton'
export { CheckBox, Switch } from './kit/Switch'
export { PageTab, PageTabs } from './kit/Tabs'
export { Body, Heading, type Surface } from './kit/Text'
