/*
 * Numbers the game modes; a field that was not set reads as None.
 */
namespace Cairnfall.Sim;

public enum GameModeId
{
    None = 0,
    BossFightMode = 1,
    WavesOfEnemiesMode = 2,
    KillXEnemiesMode = 3,
    CaptureTheObjectiveMode = 4,
    InfiniteRoguelikeMode = 5,
}
