namespace Brimvale.Features.Battle.GearPassives;

/// <summary>The hero acts so many times more in his next turn.</summary>
public sealed class SGearEffectGrantExtraAttacksNextActivation : SGearPassiveEffectBase
{
    protected override void Execute()
    {
        if (Value(SA.ExtraAttacksConsumable) <= 0) return;

        // The base alone: the attacks that cards have granted keep their names.
        var extra = Stats.GetStat(SA.ExtraAttacksConsumable);
        Stats.AddModifier(extra, new StatModifier(extra.BaseValue + Value(SA.ExtraAttacksConsumable)));
        ShowCue();
    }
}
