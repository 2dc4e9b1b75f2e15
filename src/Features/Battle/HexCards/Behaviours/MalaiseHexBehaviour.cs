/*
 * Lowers the hero's attack and defence with percent modifiers when the matching loss stat changes.
 * Attack hangs on the activation stat, which the base class subscribes to, while defence needs a
 * subscription of its own, made at battle start. Both end in Weaken, which caps the loss.
 */
using Brimvale.Common.HexCards;
using Brimvale.Features.Battle.Pantheon;

namespace Brimvale.Features.Battle.HexCards;

/// <summary>Takes attack and defence from the hero for good, as often as was paid for.</summary>
public sealed class MalaiseHexBehaviour : HexBehaviour
{
    Stat? _defenceLoss;

    protected override StatAttribute ActivationAttribute => SA.PantheonStats.MalaiseLoseAtkPercentage;

    protected override HexCardWorldVfxType WorldEffect => HexCardWorldVfxType.Negative;

    protected override void OnBattleStarted()
    {
        _defenceLoss = Hero.Stats.GetStat(SA.PantheonStats.MalaiseLoseDefPercentage);
        _defenceLoss.OnValueChanged += HandleMalaiseDefStatChange;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // The field is still null if the battle never started.
        _defenceLoss?.OnValueChanged -= HandleMalaiseDefStatChange;
    }

    protected override void HandleActivationStatChange(BigFloat value)
    {
        Weaken(SA.Attack, ActivationAttribute, "hex.attack");
        base.HandleActivationStatChange(value);
    }

    void HandleMalaiseDefStatChange(BigFloat value) => Weaken(SA.Defense, SA.PantheonStats.MalaiseLoseDefPercentage, "hex.defence");

    void Weaken(StatAttribute stat, StatAttribute loss, string textKey)
    {
        if (Read(loss) <= 0) return;

        // All losses together take no more than all there is, or a hit would heal.
        var lost = Hero.GetStatModifiers(stat).Where(modifier => modifier is { Type: StatModType.PercentAdd } && modifier.Value < 0);
        // Earlier losses are negative, so 100 with -50 and -20 leaves 30.
        var left = lost.Aggregate((BigFloat)100, (rest, modifier) => rest + modifier.Value);
        // A loss of 20 for 2 actions asks for 40, but with 30 left the change is -30. Max keeps
        // the change from turning positive.
        var change = -BigFloat.Min(Read(loss) * (int)Read(SA.PantheonStats.MalaiseActionsToApply), BigFloat.Max(left, 0));
        Hero.Stats.AddModifier(stat, change, StatModType.PercentAdd, loss.GetDefinitionId());
        ShowText(Translate(textKey, change), Hero, HexWorldPopUpTextColorType.Negative);
    }
}
