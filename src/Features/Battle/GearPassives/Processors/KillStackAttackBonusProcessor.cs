/*
 * Turns the KillCounter stat into a capped Attack modifier, first when the unit is ready and then
 * at each kill. The count lives in the stats, so a resumed battle rebuilds the same bonus.
 */
namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Attack grows with the kills of the battle, up to a cap.</summary>
public sealed class KillStackAttackBonusProcessor : GearProcessor
{
    const string ModifierSourceId = "KillStackAttackBonus";

    StatAttribute _checkAttribute;
    StatAttribute _percentPerKillAttribute;
    StatAttribute _maxPercentAttribute;
    StatModType _modifierType = StatModType.PercentAdd;
    BigFloat _bonus;

    protected override void OnUnitInitialize()
    {
        if (Value(_checkAttribute) <= 0) return;

        Reapply();
        Listen.Kill(_ =>
        {
            var before = _bonus;
            Reapply();
            if (_bonus > before) Feedback.Play(GearCues.Power);
        });
    }

    void Reapply()
    {
        // With 7 kills at 5 each and a cap of 30, 35 becomes 30; later kills leave it there and
        // play no cue.
        _bonus = BigFloat.Min(Value(SA.KillCounter) * Value(_percentPerKillAttribute), Value(_maxPercentAttribute));
        SetBonus(SA.Attack, ModifierSourceId, _bonus, _modifierType);
    }
}
