namespace Brimvale.Launcher.GameFlow.UI;

/// <summary>The latest way of pointing that a panel has handed to a lesson, if any.</summary>
public sealed class Highlighter<TRoutine> where TRoutine : Delegate
{
    public TRoutine? Routine { get; set; }

    /// <summary>Hands it out once, so that the next step waits for the next panel's.</summary>
    public TRoutine Take()
    {
        (var routine, Routine) = (Routine!, null);
        return routine;
    }
}
