namespace Brimvale.Features.Battle.GearPassives;

/// <summary>The ways in which gear shows that it has acted. Each is an effect recipe and a sound of the same name.</summary>
public static class GearCues
{
    public const string Power = "gear-power";
    public const string Ward = "gear-ward";
    public const string Wind = "gear-wind";
    public const string Thorns = "gear-thorns";
    public const string Honey = "gear-honey";
    public const string Reap = "gear-reap";
    public const string Revive = "gear-revive";

    /// <summary>The cue for raising that stat.</summary>
    public static string Of(StatAttribute stat)
    {
        if (stat == SA.Health || stat == SA.Defense || stat == SA.DamageReduction) return Ward;
        if (stat == SA.Evasion || stat == SA.MultiAttackChance || stat == SA.ProjectileCount) return Wind;

        var isAboutBalls = stat == SA.XPOnStartForNextRound || stat == SA.XPOnHitChance;
        return isAboutBalls || stat == SA.SkillDiscount || stat == SA.GetSkillCardForFreeChance ? Honey : Power;
    }
}
