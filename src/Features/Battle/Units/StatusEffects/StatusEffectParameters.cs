namespace Brimvale.Features.Battle.Units;

/// <summary>What one application of a status effect brings.</summary>
/// <param name="stackCount">For most kinds also the turns that the effect lasts.</param>
/// <param name="maxStacks">Above zero it replaces the template's cap.</param>
/// <param name="wavePermanentEffect">The effect loses no stacks with the turns and ends with the subwave.</param>
public class StatusEffectParameters(int stackCount, int maxStacks = -1, bool wavePermanentEffect = false)
{
    public int StackCount = stackCount;
    public int MaxStacks = maxStacks;
    public bool WavePermanentEffect = wavePermanentEffect;
}

/// <summary>A status effect's template with the parameters to apply it with.</summary>
public sealed record StatusEffectPrefabWithParameters(Template Prefab, StatusEffectParameters Parameters);
