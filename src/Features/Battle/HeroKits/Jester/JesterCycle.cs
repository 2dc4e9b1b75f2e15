using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Jester;

/// <summary>Where Jester is between two juggling turns; both numbers are stats, so the cycle outlasts waves and saves.</summary>
static class JesterCycle
{
    public static int TurnCounter(this UnitBehaviour jester) => jester.RoundedUp(SA.JesterTurnCounter);

    /// <summary>The throwing turns before each juggling one.</summary>
    public static int JugglingIndex(this UnitBehaviour jester) => jester.RoundedUp(SA.JesterJugglingAttackIndex);

    public static bool IsJugglingDue(this UnitBehaviour jester) => jester.TurnCounter() >= jester.JugglingIndex();

    public static int RoundedUp(this UnitBehaviour jester, StatAttribute stat) => (int)BigFloat.CeilToInt(jester.GetStat(stat));
}
