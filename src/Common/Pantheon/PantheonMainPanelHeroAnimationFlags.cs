namespace Brimvale.Common.Pantheon;

/// <summary>Where the player comes back from, so that the hero of the league's main panel greets them accordingly, once.</summary>
public sealed class PantheonMainPanelHeroAnimationFlags
{
    public bool ReturningFromArmory { get; set; }
    public bool ReturningFromVictory { get; set; }

    public bool ConsumeReturningFromArmory()
    {
        var wasSet = ReturningFromArmory;
        ReturningFromArmory = false;
        return wasSet;
    }

    public bool ConsumeReturningFromVictory()
    {
        var wasSet = ReturningFromVictory;
        ReturningFromVictory = false;
        return wasSet;
    }
}
