namespace Cairnfall.Sim;

public partial struct DefyDeathItemEffectComponent
{
    /// The next of the answers that were drawn in advance. After the last one they begin anew.
    public bool CanDefyDeath()
    {
        if (step == DefyDeathChances.Length)
            step = 0;
        return chances[step++];
    }
}
