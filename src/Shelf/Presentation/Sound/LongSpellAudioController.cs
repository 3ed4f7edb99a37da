using Cairnfall.App.Presentation;
using Cairnfall.App.Shell;

namespace Cairnfall.Shelf;

/// <summary>For a spell whose animation also has a sound of its own between the cast and the explosion.</summary>
public sealed class LongSpellAudioController : SpellAudioController
{
    public AudioClipData? CastClip { get; init; }
    public AudioClipData? AdditionalClip { get; init; }

    public void PlayAdditionalClip() => Play(AdditionalClip);
}
