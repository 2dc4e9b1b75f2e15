namespace Brimvale.Features.Battle.Units;

public enum TurnTimingMode
{
    /// <summary>Every turn.</summary>
    None,

    /// <summary>Every so many turns.</summary>
    Rate,

    /// <summary>Once so many turns have passed.</summary>
    After,
}

/// <summary>On which turns a passive action runs; a turn's number is the count of turns that the unit has completed before it.</summary>
public sealed class PassiveActionTurnTiming
{
    public TurnTimingMode TimingMode;

    /// <summary>The drawing of the countdown in the unit's status row; none shows no countdown.</summary>
    public string? Icon;

    /// <summary>The period of <see cref="TurnTimingMode.Rate"/>, the threshold of <see cref="TurnTimingMode.After"/>.</summary>
    public int TurnCount;

    /// <summary>With a rate: also runs on turn 0.</summary>
    public bool PerformOnFirstTurn;

    /// <summary>With a threshold: runs on that turn only, instead of on every turn from it on.</summary>
    public bool DoOnce = true;

    public bool IsTimingValid(int currentTurn) => TimingMode switch
    {
        TurnTimingMode.None => true,
        TurnTimingMode.After => DoOnce ? currentTurn == TurnCount : currentTurn >= TurnCount,
        TurnTimingMode.Rate => currentTurn == 0 ? PerformOnFirstTurn : TurnCount > 0 && currentTurn % TurnCount == 0,
        _ => false,
    };

    /// <summary>The turns still to pass before the action runs: 0 when it runs in this one.</summary>
    public int GetRemaingTurnCount(int currentTurn) => TimingMode switch
    {
        TurnTimingMode.After => Math.Max(TurnCount - currentTurn, 0),
        TurnTimingMode.Rate when TurnCount > 0 && !IsTimingValid(currentTurn) => TurnCount - currentTurn % TurnCount,
        _ => 0,
    };
}
