using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// Plays the sounds of items that are put into a slot or taken out.
public sealed class ItemSoundsModel
{
    private const float PitchVariation = 0.1f;

    [Inject] private readonly AudioPlayerModel audioPlayer = null!;
    [Inject] private readonly AudioConfig audioConfig = null!;

    public void PlayEquipSFX(EquipmentType type)
    {
        if (audioConfig.EquipmentSounds.GetRandomItemClip(type) is { } clip)
            audioPlayer.PlaySfx(clip);
    }

    public void PlayUnequipSFX() => audioPlayer.PlaySfxWithVariablePitch(
        audioConfig.EquipmentSounds.RandomUnequipClip, 1 + Show.Chance.Float(-PitchVariation, PitchVariation));

    public void PlayMergeSFX() => audioPlayer.PlaySfx(audioConfig.EquipmentSounds.RandomMergeClip);
}
