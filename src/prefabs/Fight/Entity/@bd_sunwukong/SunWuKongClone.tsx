import SunWuKong from './SunWuKong'

/** One hair of his, blown into a copy. */
export default <node from={SunWuKong} name="SunWuKongClone" />
