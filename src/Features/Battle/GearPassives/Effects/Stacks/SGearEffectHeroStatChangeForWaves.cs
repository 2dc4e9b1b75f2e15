/*
 * Each firing adds a stack of stat changes through the base class, and the end of a fight takes
 * one from the count of every live stack.
 */
namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Changes stats until so many fights have ended.</summary>
public sealed class SGearEffectHeroStatChangeForWaves : StackedStatEffect
{
    protected override void OnCreated()
    {
        base.OnCreated();
        Listen.FightEnd(CountDownAll);
    }

    protected override void Execute()
    {
        if (Value(Keys.NextWavesCount) <= 0) return;
        // A cap modifier of zero still lets one stack in, since the cap is raised to 1.
        if (TryGetModifier(Keys.MaxStacksCount, out _) && Stacks.Count >= Math.Max(Rounded(Keys.MaxStacksCount), 1)) return;

        AddStack(Rounded(Keys.NextWavesCount), ParametersExcept(Keys.NextWavesCount, Keys.MaxStacksCount));
    }
}
