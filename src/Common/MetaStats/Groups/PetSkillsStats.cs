/*
 * Groups the stats of pet skills by kind of skill, with one further group for the stats they have
 * in common. The container creates every group itself, so a stat is reached in two steps, such as
 * Shield.ShieldPercent.
 */
namespace Brimvale.Common.MetaStats;

/// <summary>The stats of pet skills.</summary>
public sealed class PetSkillsStats
{
    public readonly CommonPetSkillsStats CommonStats = new();
    public readonly IncDmgPetSkillsStats IncDmg = new();
    public readonly HealPetSkillsStats Heal = new();
    public readonly ShieldPetSkillsStats Shield = new();
    public readonly IncCritPetSkillsStats IncCrit = new();
    public readonly HealRegenPetSkillsStats HealRegen = new();
    public readonly DotPetSkillsStats Dot = new();
}

public sealed class CommonPetSkillsStats
{
    /// <summary>
    /// Damage here and Damage in the Dot group are separate attributes; a modifier on one leaves
    /// the other alone.
    /// </summary>
    public readonly StatAttribute
        Damage, Cooldown;
}

public sealed class IncDmgPetSkillsStats
{
    public readonly StatAttribute
        AtkInc, AtkIncMaxStacks, AtkIncStackCount;
}

public sealed class HealPetSkillsStats
{
    public readonly StatAttribute
        HealPercent;
}

public sealed class ShieldPetSkillsStats
{
    public readonly StatAttribute
        ShieldPercent;
}

public sealed class IncCritPetSkillsStats
{
    public readonly StatAttribute
        CritInc, CritIncMaxStacks, CritIncStackCount;
}

public sealed class HealRegenPetSkillsStats
{
    /// <summary>
    /// HealPercent is also a field of the Heal group, so the group must be chosen with care.
    /// </summary>
    public readonly StatAttribute
        HealPercent, HealRegenStackCount;
}

public sealed class DotPetSkillsStats
{
    public readonly StatAttribute
        ChanceToApply, Damage, DotStackCount;
}
