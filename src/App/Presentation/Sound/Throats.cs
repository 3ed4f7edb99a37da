using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The voices of beasts. Their mouths stay below 1 kHz, which leaves the band of the attack warnings free.</summary>
internal static class Throats
{
    /// <summary>A large beast's growl. Usual are 50 to 110 `puffs` a second; the `mouth`, in hertz, rises as it opens.</summary>
    public static SoundLayer[] Growl(
        float at, float seconds, (float From, float To) puffs, (float From, float To) mouth, float loudness = 1)
    {
        var voice = new SoundLayer
        {
            At = at, Seconds = seconds, Wave = Wave.Throat, Pitch = puffs, Mouth = mouth, Tone = loudness,
            Attack = seconds * 0.2f, Fall = 1,
        };
        return
        [
            voice,
            voice with { Mouth = (mouth.From * 0.45f, mouth.To * 0.45f), Tone = loudness * 0.9f },
            voice with { Mouth = (820, 900), Tone = loudness * 0.22f },
            voice with { Wave = Wave.Sine, Tone = loudness * 0.45f },
            voice with { Tone = 0, Noise = loudness * 0.5f, Filter = mouth, Floor = 180 },
        ];
    }

    /// <summary>The croak of a blown-up throat, ringing like a drum. Usual are 25 to 60 `puffs` a second, each heard on its own.</summary>
    public static SoundLayer[] Croak(float at, float seconds, (float From, float To) puffs, float mouth, float loudness = 1)
    {
        var voice = new SoundLayer
        {
            At = at, Seconds = seconds, Wave = Wave.Throat, Pitch = puffs, Mouth = (mouth * 0.9f, mouth * 1.1f), Tone = loudness,
            Attack = 0.05f, Held = true,
        };
        return
        [
            voice, voice with { Mouth = (mouth * 0.4f, mouth * 0.45f), Tone = loudness * 0.9f },
            voice with { Mouth = (mouth * 1.7f, mouth * 1.8f), Tone = loudness * 0.3f },
        ];
    }
}
