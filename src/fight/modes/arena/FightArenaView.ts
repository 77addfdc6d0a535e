import { Label, type Node, register } from '#engine'
import { fight } from '#fight/runtime/current'
import { EntityType } from '#fight/runtime/enums'
import { FormedFightView } from '#fight/ui/view/FormedFightView'
import { Layouter } from '#framework/lists/Layouter'
import { FightArenaPlayer } from './FightArenaPlayer'

/** Over an arena fight: who meets whom, both sides' pets, and the time that is left. */
export class FightArenaView extends FormedFightView {
  left!: FightArenaPlayer
  right!: FightArenaPlayer
  auto!: Node // everybody fights by himself here: it only says so

  override async init(): Promise<void> {
    await super.init()
    this.enemyPetContainer = this.part('UI/EnemyPets/Container')
    this.enemyPets = this.getChildComponent('UI/EnemyPets/Container', Layouter)
    this.enemyPets.init({ onRender: (node, i) => this.renderPet(node, EntityType.Enemy, i) })
    this.panels.push({ node: this.enemyPetContainer, away: [200, 0] })
  }
  protected override initElements(): void {
    this.topContainer = this.part('UI/Info/Container')
    this.left = this.part('UI/Info/Container/Left').need(FightArenaPlayer)
    this.right = this.part('UI/Info/Container/Right').need(FightArenaPlayer)
    this.remain = this.getChildComponent('UI/Info/Container/Time', Label)
    this.auto = this.part('UI/WaterArea/Right/Place/Auto')
    this.initSpeedup()
  }
  protected override initPanels(): void {
    super.initPanels()
    this.panels.push({ node: this.auto, away: [200, 0] })
  }

  override getReady(slide = true): void {
    super.getReady(slide)
    const { player, opponent } = fight.config
    this.left.show(player)
    this.right.show(opponent!)
    this.enemyPets!.refresh(opponent!.pets.length)
  }
}
register({ FightArenaView })
