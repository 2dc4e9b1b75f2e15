/*
 * Evaluates anew when a fight starts or ends and when the ball count changes.
 */
using Brimvale.Common.SkillCards;

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>On while the purse holds at least so many balls.</summary>
public sealed class BankedBallsAtLeastSwitchTrigger(IBattleWithSkillCards battle) : SwitchTrigger
{
    /// <summary>
    /// A missing MinBalls reads as 0 and keeps it off; 2.9 is cut to 2.
    /// </summary>
    protected override bool Holds => (int)Value(Keys.MinBalls) is var least and >= 1 && battle.GetExperienceBalls() >= least;

    protected override void Initialize()
    {
        Listen.FightStart(Evaluate);
        Listen.FightEnd(Evaluate);
        Listen.BallsChanged(battle, _ => Evaluate());
    }
}
