namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Changes stats for the rest of the battle, at most as often as its cap allows.</summary>
public sealed class SGearEffectHeroStatChangeForChapter : SGearPassiveEffectBase
{
    const int SkillDiscountHardCap = 50;

    protected override void Execute()
    {
        var used = Stats.Recall(SourceId);
        if (Value(Keys.MaxStacksCount) is var cap and > 0 && cap <= used) return;
        if (ParametersExcept(Keys.MaxStacksCount) is not [_, ..] changes) return;

        foreach (var change in changes)
        {
            if (change.StatAttribute == SA.SkillDiscount) RaiseDiscount(change.Value);
            else ApplyChange(change, SourceId);
        }

        Stats.Note(SourceId, used + 1);
        ShowCue();
    }

    // The base alone, so that a passing discount stays a passing one.
    void RaiseDiscount(float amount)
    {
        var discount = Stats.GetStat(SA.SkillDiscount);
        var raised = BigFloat.Min(discount.BaseValue + amount, SkillDiscountHardCap);
        if (raised > discount.BaseValue) Stats.AddModifier(discount, new StatModifier(raised));
    }
}
