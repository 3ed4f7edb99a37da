using static Cairnfall.Sim.Tests.PracticeGround;

namespace Cairnfall.Sim.Tests.Perks;

/// <summary>Small scenes on the practice ground. Most end in one measured number.</summary>
internal static class Scenes
{
    public const int Tough = 10_000;
    public const DamageType Blow = DamageType.Character | DamageType.Melee, Shot = DamageType.Character | DamageType.Range;

    public static readonly InputData TapDash = new() { skillType = SkillType.Dash, attackClicked = true };

    public static double Number(this Fixed value) => value.Raw / 65536.0;

    public static PerkConfig ConfigOf(HeroPerkId perk) =>
        GameFolder.Assets.Find(GameFolder.Assets.Find<AllHeroPerksCollection>("match/hero-perks")!.GetHeroPerkById(perk)!.perkConfigRef)!;

    public static PerkConfig ConfigOf(WorldPerkId perk) => GameFolder.Assets.Find(
        GameFolder.Assets.Find<AllWorldPerksCollection>("match/world-perks")!.GetWorldPerkById(perk)!.perkConfigRef)!;

    /// <summary>An effect with the extra parameters that items bring: a threshold of 35 % health, and 6 degrees per extra arrow.</summary>
    public static HeroItemEffect Item(ItemEffectId effect, Fixed strength) =>
        new(effect, strength, new(ParameterType.HealthPercent, 35), new(ParameterType.Special_angle, 6));

    extension(PracticeGround ground)
    {
        public double HeroHealth => ground.Health(ground.Hero).Number();
        public double HeroMaxHealth => ground.Component<LivingObject>().MaxHealth.Number();

        public PracticeGround Take(HeroPerkId perk) =>
            ground.Then(frame => ground.Component<HeroPerksComponent>().ActivatePerk(frame, perk, ConfigOf(perk).parameters));

        public PracticeGround Then(Action<Frame> act)
        {
            ground.Do(act);
            return ground;
        }

        public PracticeGround After(double seconds)
        {
            ground.Wait((int)Math.Round(seconds * 30));
            return ground;
        }

        /// <summary>Waits a tick, in which rules notice the change.</summary>
        public PracticeGround AtHealth(int percent) => ground.Then(frame =>
        {
            ref var living = ref ground.Component<LivingObject>();
            living.SetCurrentHealth(frame, living.MaxHealth * percent / 100);
        }).After(0.04);

        public PracticeGround Charged() =>
            ground.Then(frame => ground.Weapon.ChangeEnergyAndNotify(frame, ground.Weapon.energy.maxEnergy, true));

        public PracticeGround Dashed()
        {
            ground.Play(TapDash);
            return ground.After(0.4);
        }

        public EntityHandle Target(Fixed x, Fixed z) => ground.AddStrawman(x, z, Tough);

        public double Lost(EntityHandle target) => Tough - ground.Health(target).Number();

        public EntityHandle AddAlly() => ground.Do(frame => AllyNpcSystem.TrySpawnAllyNpc(
            frame, EntityHandle.None, ground.Hero, AssetId.Of("allies/bone-friend"), ground.Component<SimTransform>(), false));

        /// <summary>A further hero, seen from the first.</summary>
        public EntityHandle AddHero(Fixed x, Fixed z) => ground.Do(frame =>
        {
            var setup = new HeroSetup { heroId = HeroId.Warrior, heroLevel = 1, dashConfigRef = new(AssetId.Of("dash/roll")) };
            var hero = HeroFactory.CreateHero(frame, setup);
            frame.Get<SimTransform>(hero).Position = ground.Component<SimTransform>().Position + new FixedVec3(x, 0, z);
            return hero;
        });

        /// <summary>The health that the victim loses at once.</summary>
        public double Hit(EntityHandle aggressor, EntityHandle victim, Fixed damage, DamageType type = Blow) => ground.Do(frame =>
        {
            var before = ground.Health(victim);
            new Attack(aggressor, damage, type).AddSingleTarget(victim).Perform(frame);
            return (before - (frame.Exists(victim) ? ground.Health(victim) : 0)).Number();
        });

        /// <summary>The health that the hero loses by an enemy's hit of 100.</summary>
        public double Hurt(DamageType type = Blow) => ground.Hit(ground.Target(20, 0), ground.Hero, 100, type);

        /// <summary>The health that the hero loses by whatever the act sets off within the seconds.</summary>
        public double HurtWithin(double seconds, Action<Frame> act)
        {
            var before = ground.HeroHealth;
            return before - ground.Then(act).After(seconds).HeroHealth;
        }

        /// <summary>The share of a thousand light hits on the hero that land.</summary>
        public double Landed(DamageType type) => ground.Do(frame => Enumerable.Range(0, 1000)
            .Count(_ => new Attack(default, Fixed.Ratio(1, 10), type).AddSingleTarget(ground.Hero).Perform(frame)) / 1000.0);

        /// <summary>Uses the weapon, or the given skill, once and lets it play out.</summary>
        public PracticeGround Attack(InputData? input = null, double seconds = 0.7)
        {
            ground.Play(input ?? Press, input == null ? 2 : 1);
            return ground.After(seconds);
        }

        /// <summary>The damage of the first hit on a target that stands 2 units ahead, with its back to the hero.</summary>
        public double FirstHit(InputData? input = null, Action<EntityHandle>? prepare = null)
        {
            var target = ground.Target(0, 2);
            ground.Do(_ => prepare?.Invoke(target));
            var hits = ground.Hear<EventObjectDealDamage>(hit => $"{hit.damageAmount.Raw}");
            ground.Attack(input, 1.2);
            return long.Parse(hits[0]) / 65536.0;
        }

        /// <summary>The damage that a second target takes when the hero attacks one 3 units ahead.</summary>
        public double Bystander(Fixed x, Fixed z, InputData? input = null)
        {
            var (_, bystander) = (ground.Target(0, 3), ground.Target(x, z));
            return ground.Attack(input, 1.2).Lost(bystander);
        }

        public double AttacksInTenSeconds()
        {
            var attacks = ground.Hear<EventWeaponCast>(_ => "");
            ground.Play(Press, 300);
            return attacks.Count;
        }

        /// <summary>In units per second, once the hero is up to speed.</summary>
        public double WalkingSpeed()
        {
            ground.Play(new() { movementPressed = true }, 20);
            var before = ground.Walked;
            ground.Play(new() { movementPressed = true }, 15);
            return (ground.Walked - before) * 2;
        }

        /// <summary>How long the condition holds from now on, up to a limit of 20 seconds.</summary>
        public double SecondsWhile(Func<bool> condition)
        {
            var ticks = 0;
            for (; ticks < 600 && condition(); ticks++)
                ground.Wait(1);
            return ticks / 30.0;
        }

        /// <summary>The seconds from a cast until the spell is ready again. The act comes right after the cast.</summary>
        public double SpellWait(Action? act = null)
        {
            ground.Target(0, 3);
            ground.Play(TapSpell);
            ground.SecondsWhile(() => ground.Scroll.IsCooldownCompleted(ground.Frame));
            var cast = ground.Frame.Number;
            act?.Invoke();
            ground.SecondsWhile(() => !ground.Scroll.IsCooldownCompleted(ground.Frame));
            return (ground.Frame.Number - cast) / 30.0;
        }

        /// <summary>How long the modifier lasts on a target of one attack.</summary>
        public double SecondsOnTarget(ModifierType modifier)
        {
            var target = ground.Target(0, 2);
            ground.Play(Press, 2);
            ground.SecondsWhile(() => !ground.Has(target, modifier));
            return ground.SecondsWhile(() => ground.Has(target, modifier));
        }

        /// <summary>How long a modifier lasts that is put on the hero for 2 seconds.</summary>
        public double SecondsOnHero(ModifierType modifier) => ground
            .Then(frame => ground.Component<AllModifiersComponent>().ActivateModifier(frame, modifier, 2))
            .SecondsWhile(() => ground.Has(ground.Hero, modifier));

        /// <summary>The factor on the speed of a target that was just hit.</summary>
        public double SpeedOfTarget()
        {
            var target = ground.Target(0, 2);
            ground.Attack(seconds: 0.3);
            return ground.Frame.Get<AllModifiersComponent>(target).GetCombinedMovementModifierValue(ground.Frame).Number();
        }

        /// <summary>Deals 1 damage to each of 500 enemies with this much health left of 100. Returns the share that dies.</summary>
        public double StrikeMany(Fixed health) => ground.Do(frame => Enumerable.Range(0, 500).Count(_ =>
        {
            var victim = frame.Create(AssetId.Of("practice/strawman"));
            frame.Get<SimTransform>(victim).Position = ground.Component<SimTransform>().Position + new FixedVec3(15, 0, 0);
            frame.Set(victim, new DropComponent { dropConfig = new(AssetId.Of("drops/common")) });
            frame.Get<LivingObject>(victim).Initialize(frame, 100);
            frame.Get<LivingObject>(victim).SetCurrentHealth(frame, health);
            new Attack(ground.Hero, 1, Blow).AddSingleTarget(victim).Perform(frame);
            var isDead = !frame.Exists(victim);
            frame.Destroy(victim);
            return isDead;
        }) / 500.0);

        /// <summary>How many collectibles of the kind a hundred kills leave, on average.</summary>
        public double DropsOfHundred(CollectibleId kind)
        {
            ground.StrikeMany(1);
            return ground.All<Collectible>().Count(drop => ground.Frame.Get<Collectible>(drop).collectibleId == kind) / 5.0;
        }

        /// <summary>The health that a wounded hero gains by a heart.</summary>
        public double HeartHeals() => -ground.AtHealth(10).HurtWithin(2, frame =>
        {
            var place = ground.Component<SimTransform>().Position;
            DropCollectibleHelper.CreateCollectible(frame, CollectibleId.HealthOrb, place, place);
        });
    }
}
