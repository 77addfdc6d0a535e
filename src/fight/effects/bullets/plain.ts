/*
 * Makes the classes of bullets that fly straight and only strike, from a table of looks. A factory
 * turns each description into a class of its own, and the table registers the classes under the
 * names by which they are spawned. A bullet that needs more, like the stone, extends what the
 * factory returns and is entered in the same table.
 */
import type { _FighterBase } from '#fight/fighters/_FighterBase'
import { entities } from '#fight/runtime/Entity'
import { below } from '#fight/runtime/random'
import { kv } from '#framework/kv'
import type { Look } from './_Projectile'
import { _StraightBullet } from './_StraightBullet'

/**
 * One flag on top of the look. The factory takes it out again, so the look that the class gets
 * holds nothing but drawing settings.
 */
interface Kind extends Look {
  heard?: boolean // its owner's model has a sound for the hit
}

/** A bullet that does nothing but strike. */
const bullet = ({ heard, ...look }: Kind) =>
  class extends _StraightBullet {
    /**
     * The same object serves all instances of the class, so changing it on one bullet would change
     * the others.
     */
    override look = look
    override damage(target: _FighterBase): void {
      super.damage(target)
      // The sound comes after the strike itself. The owner may be gone by then, and in that case
      // the hit stays silent.
      if (heard) this.owner?.audioHit()
    }
  }

/**
 * Shared by two heroes' bullets. Changing the list in place would alter both.
 */
const plasma = ['Glow', 'ElectricArcs-High', 'Plasma-High', 'PlasmaWorld']

/** No two stones look alike. */
class ShiGuaiBullet extends bullet({ body: ['Rock'], quick: ['Glow', 'GlowAB'] }) {
  override onVisualCreated(): void {
    super.onVisualCreated()
    // Only the inner rock is turned, so the rest of the visual keeps its direction. A visual
    // without that child is left as it is.
    const stone = kv.util.getChildByName(this.visual!, 'RockInner')
    if (stone) stone.rotY = below(360)
  }
}

// Each call makes a separate class, even where two looks are equal. The keys are the entity names,
// so renaming one means changing whoever spawns it.
entities({
  // of heroes
  daqiaoBullet: bullet({ quick: plasma, late: true, heard: true }),
  diaoChanBullet: bullet({ quick: ['Star', 'Glow'], late: true, heard: true }),
  huangYueyingBullet: bullet({ quick: plasma, late: true, heard: true }),
  huangYueyingWindBullet: bullet({ quick: ['Outer', 'Center-High', 'Inner-High', 'ParticleLocal-High'] }),
  huangZhongBullet: bullet({ body: ['Bullet'], quick: ['Trail-High'], late: true, heard: true }),
  huangZhongBigBullet: bullet({ body: ['Bullet'], quick: ['Trail'] }),
  sanZangBullet: bullet({ body: ['Start'], quick: ['Trail-High', 'Glow', 'GlowAB'], late: true, heard: true }),
  zhuGeliangBullet: bullet({ body: ['Arrow'], quick: ['Particle'], heard: true }),
  zhuQueBulletSimple: bullet({ body: ['Arrow', 'ParticleGlow'], quick: ['Conus', 'ShockWave'] }),

  // of monsters
  duTengHuaBullet: bullet({ quick: ['Glow', 'Plasma', 'PlasmaWorld'], late: true }),
  huoFuBullet: bullet({ quick: ['Glow', 'Glow1-High', 'GlowAB'] }),
  kuangShuBullet: bullet({ quick: ['Glow', 'GlowAB'] }),
  kuLouFaShiBullet: bullet({ quick: ['Glow', 'GlowAB1-High'] }),
  shaYuBullet: bullet({ body: ['Bullet'] }),
  shiGuaiBullet: ShiGuaiBullet,
  shiGuangJingLingBullet: bullet({ quick: ['Glow', 'GlowAB'] }),
  shuZhuangBullet: bullet({ quick: ['Wings', 'WingsBlur-High', 'Glow', 'BigGlow'] }),

  // of bosses
  chaLiBullet: bullet({
    body: ['Head'],
    quick: ['Dark', 'Sphere', 'Glow-High', 'FireLocal-High', 'Particle-High', 'Eye1-High', 'Eye2-High'],
  }),
  chaLiBallSmall: bullet({ quick: ['Dark', 'Light', 'Ring'] }),
  huoLongBullet: bullet({ quick: ['Beam', 'BeamAB'] }),
  naJiaBullet: bullet({ body: ['Scale'], quick: ['Glow-High', 'Trail-High'] }),
  sanTouSheBullet: bullet({
    body: ['Object'],
    quick: ['Glow', 'CenterLocal-High', 'Glow1-High', 'Smoke-High', 'GlowAB'],
  }),
})
