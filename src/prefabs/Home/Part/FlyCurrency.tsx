import { MultiStateNode } from '#framework/display/MultiStateNode'

const icons = ['gold', 'gem', 'tili', 'medal', 'blood', 'energy', 'ticket']

export default (
  <sprite name="FlyCurrency" w={50} h={50}>
    <MultiStateNode stateFrames={icons.map(name => `Textures/UI/price/${name}`)} />
  </sprite>
)
