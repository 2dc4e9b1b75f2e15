namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Changes stats for the next picks of a card. A pick counts for one stack only, and the stacks take turns.</summary>
public sealed class SGearEffectHeroStatChangeForNextSkillCardPicks : StackedStatEffect
{
    protected override void OnCreated()
    {
        base.OnCreated();
        Listen.CardPicked(_ =>
        {
            if (Stacks is [var next, ..]) CountDown(next);
        });
    }

    protected override void Execute()
    {
        if (!TryGetModifier(Keys.SkillCardPickCounter, out _)) return;
        if (Value(Keys.MaxStacksCount) is var cap and > 0 && Stacks.Count >= cap) return;

        AddStack(Rounded(Keys.SkillCardPickCounter), ParametersExcept(Keys.SkillCardPickCounter, Keys.MaxStacksCount));
    }
}
