import { CardUpgrade } from '#home/heroes/CardUpgrade'
import { Bar } from '#prefabs/kit'
import { Upgraded } from '#prefabs/kit/Upgraded'

export default (
  <Upgraded name="CardUpgrade" view={<CardUpgrade />} ground="red">
    <Bar name="ProgressBar" active={false} y={-404} w={380} h={50} text="" />
  </Upgraded>
)
