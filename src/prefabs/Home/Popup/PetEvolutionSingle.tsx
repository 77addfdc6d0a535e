import { ModelSlot } from '#game/ui/ModelSlot'
import { PetEvolutionSingle } from '#pets/PetEvolutionSingle'
import { Heading, Pill } from '#prefabs/kit'
import { EvolutionResult, Evolved, Melting } from '#prefabs/kit/EvolutionResult'
import { AttrRows } from '#prefabs/kit/Gain'
import { GradePlate } from '#prefabs/kit/GradePlate'
import { Twinkle } from '#prefabs/kit/Motion'
import { Rays } from '#prefabs/kit/Offer'
import { PetCard } from '#prefabs/kit/PetCard'
import { Sparkle } from '#prefabs/kit/Sparkle'

const FLOOR = 44 // height of the altar's middle

const stars = [
  [-262, 330, 64],
  [270, 372, 48],
  [-300, 96, 40],
  [292, 120, 54],
  [-176, 440, 34],
  [190, 470, 30],
] as const

export default (
  <EvolutionResult name="PetEvolutionSingle" view={<PetEvolutionSingle />} floor={FLOOR}>
    <Melting floor={FLOOR} middle={190} y={-190} h={142} scale={1.15}>
      <PetCard name="Target" y={190} scale={1.6} />
    </Melting>
    <Evolved y={560} skips>
      <Rays y={200} r={640} color="#FFE0A0" alpha={210} />
      <sprite y={200} w={470} h={470} frame="Textures/UI/shine/halo" color="#FFF0C8" alpha={190} />
      {stars.map(([x, y, size], i) => (
        <Twinkle x={x} y={y} size={size} begin={i / stars.length} />
      ))}
      <sprite y={FLOOR} w={260} h={62} frame="Textures/UI/shine/shadow" />
      <node name="Model" x={-8} y={FLOOR - 2}>
        <ModelSlot />
      </node>
      <Sparkle y={200} r={160} />
      <Heading name="Name" y={-112} size={62} on="violet" />
      <sprite name="Rarity" x={-182} y={-110} w={72} h={66} />
      <GradePlate y={-190} w={221} h={75} size={43} />
      <AttrRows y={-345} scale={0.78} />
      <node name="Skill" y={-490}>
        <Pill x={158} w={364} h={64} />
        <sprite name="Icon" x={19} w={62} h={62}>
          <Heading name="Label" on="bare" size={32} />
        </sprite>
        <Heading x={186} on="bare" size={31} color="#FFE98A" id="pet_evo_skill" />
      </node>
    </Evolved>
  </EvolutionResult>
)
