/*
 * Rolls once per firing for all living opponents together, with the turns rounded up, so that 0.5
 * stuns for 1 and zero does nothing.
 */
namespace Brimvale.Features.Battle.GearPassives;

/// <summary>One roll stuns every opponent.</summary>
public sealed class SGearEffectStunAllEnemiesInstantly : StunEffect
{
    protected override void Execute()
    {
        if (StunTurnsRoundedUp < 1 || Opponents is not [_, ..] opponents || !Rolls(Value(Keys.StunOnHitChancePercent))) return;

        opponents.ForEach(opponent => Stun(opponent, StunTurnsRoundedUp));
        ShowCue();
    }
}
