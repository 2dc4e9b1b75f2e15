/*
 * Turns a share of the opposing hero's heals into heals for this lane's hero, through a handler
 * that Watch and Unwatch tie to OnHealed.
 */
using Brimvale.Common.HexCards;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HexCards;

/// <summary>Whenever the other hero heals, this one heals a share of it.</summary>
public sealed class LifeHijackHexBehaviour : EchoHexBehaviour
{
    protected override StatAttribute ActivationAttribute => SA.PantheonStats.LifeHijackHealPercentage;

    protected override HexCardWorldVfxType WorldEffect => HexCardWorldVfxType.Positive;

    protected override void Watch(AttackableBehaviour opponent) => opponent.OnHealed += HandleOpponentHealed;

    protected override void Unwatch(AttackableBehaviour opponent) => opponent.OnHealed -= HandleOpponentHealed;

    void HandleOpponentHealed(BigFloat amount)
    {
        // A heal of 200 at 25 percent gives 50; Heal itself refuses a dead hero.
        if (amount > 0 && TryReadPercentage(out var percentage)) Heal(amount * percentage / 100);
    }
}
