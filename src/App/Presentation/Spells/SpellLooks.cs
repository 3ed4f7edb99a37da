using Cairnfall.App.Shell;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The looks of the four spells that leave an effect in the world. The other two are shots; see `HeroShots`.</summary>
public static class SpellLooks
{
    /// <summary>Seconds in which stones, ice and arrows can still be seen after the effect has ended.</summary>
    private const float Afterglow = 1;

    public static readonly EntityLook[] All =
    [
        Look("rain-of-arrows", root => new RainOfArrowsEffectView
        {
            Marker = Mark(root, MarkLooks.Spell), ExplosionParticles = root.Add<ArrowShower>(), Audio = Audio(root, SpellSounds.Patter),
        }, (SoundKey.OnInit, SpellSounds.ArrowUp), (SoundKey.Of<EventSpellDamageTick>(), SpellSounds.ArrowsDown)),

        Look("jump", root => new JumpEffectView
        {
            Marker = Mark(root, MarkLooks.Spell), ImpactParticles = GroundBurst.Landing(root), Audio = Audio(root, SpellSounds.Landing),
        }, (SoundKey.OnInit, SpellSounds.Spring)),

        Look("ice-field", root => new IceFieldEffectView
        {
            Marker = Mark(root, MarkLooks.Frost), IceFieldParticles = root.Add<FrostField>(),
        }, (SoundKey.OnInit, SpellSounds.Frost), (SoundKey.ControlledDestruction, SpellSounds.Thaw)),

        Look("golem", root => new GolemSpellEffectView
        {
            Marker = Mark(root, MarkLooks.Spell), ExplosionParticles = GroundBurst.Stones(root),
        }, (SoundKey.OnInit, SpellSounds.Stones)),
    ];

    /// <summary>A circle with a dashed edge and a thin cover: an area that is on the heroes' side.</summary>
    public static CircleMarker Mark(SceneObject root, Material look)
        => new SceneObject("Marker", root).Add(new CircleMarker { Look = look, Edge = MarkEdge.Dashed });

    private static EntityLook Look(string spell, Func<SceneObject, Behaviour> view, params (SoundKey Key, AudioClipData Clip)[] sounds)
        => new($"spells/effects/{spell}", root =>
        {
            root.Add(view(root));
            EventSFXData[] entries = [.. sounds.Select(sound => new EventSFXData(sound.Key, sound.Clip)
                { PitchVariation = sound.Key == SoundKey.Of<EventSpellDamageTick>() ? 0.1f : 0 })];
            root.Add(new SpellSFXController { InstanceName = spell, SfxDatas = entries });
        }) { ViewDestructionDelay = Afterglow };

    private static SpellAudioController Audio(SceneObject root, AudioClipData impact)
        => root.Add(new SpellAudioController { AudioSource = root.Add(new SoundSource { InWorld = true }), ExplosionClip = impact });
}
