/*
 * Checks which signals the collision dispatcher raises for pairs of touching entities. Most tests
 * build bare entities from words such as "gate" or "spell", hand the dispatcher a contact directly
 * and compare the names of the signals that Ears recorded. One test lets the real physics system
 * find the contacts instead, to see what happens when a hero's layer changes while he stands in a
 * trigger. An empty text means that none of the signals Ears listens to was raised.
 */
namespace Cairnfall.Sim.Tests;

public class ContactsTest
{
    private static readonly CollisionDispatcherSystem Dispatcher = new();

    /// <summary>The trigger's owner, the entity inside, and the signals raised on enter, stay and exit.</summary>
    [Theory]
    [InlineData("gate", "hero", "GateTriggerEnter", "", "GateTriggerExit")]
    [InlineData("gate", "enemy", "GateTriggerEnter", "", "GateTriggerExit")]
    [InlineData("gate altar", "hero", "GateTriggerEnter PerkRandomizerTriggerEnter", "", "GateTriggerExit")]
    [InlineData("spell", "enemy", "SpellHitTriggerEnter", "SpellHitTrigger", "ObjectSpellTriggerExit")]
    [InlineData("spell", "caster", "", "", "")]
    [InlineData("shot", "enemy", "ProjectileHitTriggerEnter", "", "")]
    [InlineData("shot", "gate", "ProjectileHitEnvironmentTrigger", "", "")]
    [InlineData("shot", "caster", "", "", "")]
    [InlineData("torch", "hero", "HeroTriggeredEnviroMechanicEnter", "", "HeroTriggeredEnviroMechanicExit")]
    [InlineData("torch", "enemy", "", "", "HeroTriggeredEnviroMechanicExit")]
    [InlineData("trap", "hero", "HeroTriggeredEnviroMechanicEnter", "", "")]
    [InlineData("altar", "enemy", "", "", "")]
    [InlineData("alarm", "hero", "NpcAggroTriggerEnter", "", "")]
    [InlineData("alarm", "enemy", "", "", "")]
    public void Every_touch_of_a_trigger_has_its_word(string owner, string other, string enter, string stay, string exit)
    {
        // Ears joins the match as a system, which is how the signals reach it.
        var ears = new Ears();
        using var frame = SmallMatch.Start(new RuntimeConfig(), ears);
        var caster = Thing(frame, "hero");
        // The word "caster" stands for the very entity that invoked the spell or shot, not for a
        // new hero. Those rows show that a caster's own spell or shot passes him in silence.
        var contact = new Contact(Thing(frame, owner, caster), other == "caster" ? caster : Thing(frame, other), 0);

        // The three calls follow the life of one contact. TakeHeard empties the record after each,
        // so a signal counts for the step that raised it.
        Dispatcher.OnTriggerEnter(frame, contact);
        Assert.Equal(enter, ears.TakeHeard());
        Dispatcher.OnTriggerStay(frame, contact);
        Assert.Equal(stay, ears.TakeHeard());
        Dispatcher.OnTriggerExit(frame, contact);
        Assert.Equal(exit, ears.TakeHeard());
    }

    /// <summary>
    /// The order within a contact matters: a boss that meets a crate is reported, while the same
    /// pair seen from the crate is not.
    /// </summary>
    [Theory]
    [InlineData("spell", "hero", "SpellCollideWithHeroEnter")]
    [InlineData("boss", "crate", "BossCollideWithDestructible")]
    [InlineData("crate", "boss", "")]
    public void Solid_bodies_are_reported_when_they_meet(string entity, string other, string heard)
    {
        var ears = new Ears();
        using var frame = SmallMatch.Start(new RuntimeConfig(), ears);
        Dispatcher.OnCollisionEnter(frame, new Contact(Thing(frame, entity), Thing(frame, other), 0));
        Assert.Equal(heard, ears.TakeHeard());
    }

    /// <summary>
    /// The map's own colliders belong to no entity, so the contact carries EntityHandle.None and
    /// the layer alone tells what was hit. A low obstacle on NotWalkable does not stop a shot.
    /// </summary>
    [Theory]
    [InlineData("spell", "Wall", "SpellHitEnvironmentTrigger")]
    [InlineData("shot", "BlocksAll", "ProjectileHitEnvironmentTrigger")]
    [InlineData("shot", "NotWalkable", "")]
    public void Spells_and_shots_notice_what_stops_them(string entity, string layer, string heard)
    {
        var ears = new Ears();
        using var frame = SmallMatch.Start(new RuntimeConfig(), ears);
        Dispatcher.OnTriggerEnter(frame, new Contact(Thing(frame, entity), EntityHandle.None, GameLayers.Table.IndexOf(layer)));
        Assert.Equal(heard, ears.TakeHeard());
    }

    /// <summary>
    /// The gate hears the hero come and then nothing more, as falling and getting up do not end his
    /// stay. The trap loses him when his layer becomes Dead, silently since leaving a trap raises
    /// no signal, and so he enters it anew when he gets up.
    /// </summary>
    [Theory]
    [InlineData("gate", "Gate", "GateTriggerEnter", "", "")]
    [InlineData("trap", "Traps", "HeroTriggeredEnviroMechanicEnter", "", "HeroTriggeredEnviroMechanicEnter")]
    public void Who_falls_is_still_in_the_gate_and_gets_up_on_the_trap_anew(
        string owner, string layer, string comes, string falls, string getsUp)
    {
        var (physics, ears) = (new PhysicsSystem(), new Ears());
        using var frame = SmallMatch.Start(new RuntimeConfig(), physics, Dispatcher, ears);
        // For a trap this replaces the collider that Add gave it, so the layer in the row must
        // again be Traps.
        Stand(frame, Thing(frame, owner), layer, isTrigger: true);
        var hero = Thing(frame, "hero");
        // The elements of the tuple are evaluated from left to right, so the hero stands, falls
        // and gets up in this order, with one physics update for each.
        Assert.Equal((comes, falls, getsUp), (HearOn("Hero"), HearOn("Dead"), HearOn("Hero")));

        string HearOn(string heroLayer)
        {
            Stand(frame, hero, heroLayer, isTrigger: false);
            physics.Update(frame);
            return ears.TakeHeard();
        }
    }

    private static void Stand(Frame frame, EntityHandle thing, string layer, bool isTrigger)
    {
        // Both things lie at the origin as spheres of radius 1, so they overlap throughout and the
        // layer is all that changes. The rotation must be set because a zeroed quaternion is not a
        // rotation.
        frame.Set(thing, new SimTransform { Rotation = FixedQuat.Identity });
        frame.Set(thing, new SimCollider
        {
            Shape = SimShape.Sphere(1), Layer = GameLayers.Table.IndexOf(layer), Enabled = true, IsTrigger = isTrigger,
        });
    }

    /// <summary>
    /// Words separated by spaces put several components on one entity, so "gate altar" is a single
    /// thing that answers as both. The caster matters to spells and shots alone, and without one
    /// their invoker stays empty.
    /// </summary>
    private static EntityHandle Thing(Frame frame, string kinds, EntityHandle caster = default)
    {
        var thing = frame.Create();
        foreach (var kind in kinds.Split(' '))
            Add(frame, thing, kind, caster);
        return thing;
    }

    private static void Add(Frame frame, EntityHandle thing, string kind, EntityHandle caster)
    {
        switch (kind)
        {
            case "hero": frame.Set(thing, new Hero()); frame.Set(thing, new LivingObject()); break;
            case "enemy": frame.Set(thing, new Npc()); frame.Set(thing, new LivingObject()); break;
            case "boss": frame.Set(thing, new BossComponent()); break;
            case "crate": frame.Set(thing, new DestructibleObject()); break;
            case "gate": frame.Set(thing, new Gate()); break;
            case "altar": frame.Set(thing, new PerkRandomizer()); break;
            case "alarm": frame.Set(thing, new NpcAggroTrigger()); break;
            case "spell": frame.Set(thing, new SpellEffect { invoker = caster }); break;
            case "shot": frame.Set(thing, new ProjectileComponent { invoker = caster }); break;
            // Words without a case of their own end up here, so a new kind of thing needs a case
            // above. Torch and trap differ just in their layer, and by it the dispatcher decides
            // whether leaving is reported.
            default:
                frame.Set(thing, new EnviroMechanic());
                var layer = kind == "trap" ? "Traps" : "HeroTriggeredEnviroMechanic";
                frame.Set(thing, new SimCollider { Layer = GameLayers.Table.IndexOf(layer) });
                break;
        }
    }

    /// <summary>Records the signals that it receives.</summary>
    private sealed class Ears : SignalOnlySystem,
        ISignalGateTriggerEnter, ISignalGateTriggerExit, ISignalHeroTriggeredEnviroMechanicEnter, ISignalHeroTriggeredEnviroMechanicExit,
        ISignalPerkRandomizerTriggerEnter, ISignalNpcAggroTriggerEnter, ISignalBossCollideWithDestructible, ISignalSpellHitTriggerEnter,
        ISignalSpellHitTrigger, ISignalObjectSpellTriggerExit, ISignalSpellHitEnvironmentTrigger, ISignalSpellCollideWithHeroEnter,
        ISignalProjectileHitEnvironmentTrigger, ISignalProjectileHitTriggerEnter
    {
        private readonly List<string> heard = [];

        /// <summary>
        /// Joins the names in the order in which the signals came and forgets them, so the next
        /// call starts from nothing.
        /// </summary>
        public string TakeHeard()
        {
            var words = string.Join(' ', heard);
            heard.Clear();
            return words;
        }

        /// <summary>
        /// The compiler fills in the name of the calling method, so the texts in the test rows must
        /// match the method names below. A further signal is noticed once Ears implements its
        /// interface and calls this.
        /// </summary>
        private void Hear([System.Runtime.CompilerServices.CallerMemberName] string signal = "") => heard.Add(signal);

        public void GateTriggerEnter(Frame frame, EntityHandle characterRef, EntityHandle gateRef, ref Gate gate) => Hear();
        public void GateTriggerExit(Frame frame, EntityHandle characterRef, EntityHandle gateRef, ref Gate gate) => Hear();
        public void HeroTriggeredEnviroMechanicEnter(Frame frame, EntityHandle hero, EntityHandle trap, ref EnviroMechanic how) => Hear();
        public void HeroTriggeredEnviroMechanicExit(Frame frame, EntityHandle hero, EntityHandle entity, ref EnviroMechanic trap) => Hear();
        public void PerkRandomizerTriggerEnter(Frame frame, EntityHandle hero, EntityHandle entity, ref PerkRandomizer altar) => Hear();
        public void NpcAggroTriggerEnter(Frame frame, EntityHandle hero, EntityHandle entity, ref NpcAggroTrigger trigger) => Hear();
        public void BossCollideWithDestructible(Frame frame, EntityHandle boss, EntityHandle destructible) => Hear();
        public void SpellHitTriggerEnter(Frame frame, EntityHandle entity, ref SpellEffect spell, EntityHandle other) => Hear();
        public void SpellHitTrigger(Frame frame, EntityHandle entity, ref SpellEffect spell, EntityHandle other) => Hear();
        public void ObjectSpellTriggerExit(Frame frame, EntityHandle entity, ref SpellEffect spell, EntityHandle other) => Hear();
        public void SpellHitEnvironmentTrigger(Frame frame, EntityHandle entity, ref SpellEffect spell) => Hear();
        public void SpellCollideWithHeroEnter(Frame frame, EntityHandle entity, EntityHandle hero) => Hear();
        public void ProjectileHitEnvironmentTrigger(Frame frame, EntityHandle entity, ref ProjectileComponent projectile) => Hear();
        public void ProjectileHitTriggerEnter(Frame frame, EntityHandle entity, ref ProjectileComponent shot, EntityHandle other) => Hear();
    }
}
