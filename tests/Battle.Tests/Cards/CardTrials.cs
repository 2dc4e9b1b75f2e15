namespace Brimvale.Battle.Tests;

/// <summary>How the cards of one deck are tried. <see cref="CardEffectTests"/> finds every subclass by itself.</summary>
public abstract class CardTrials
{
    public const string Dummy = "Health 900000, Attack 10, MovementSpeed 900";
    public const string Minion = "Health 8, Attack 1, XPOnDeath 0.5";
    public const string Boss = Dummy + ", IsBoss 1, BossStats.HighDamageReduction 1";

    /// <param name="Measure">What the card should raise.</param>
    /// <param name="Least">The range of the factor between the two fights; a measure that starts at 0 must only rise.</param>
    /// <param name="After">Cards that the hero has in both fights.</param>
    /// <param name="Health">The share of his health with which the hero starts.</param>
    /// <param name="IsQuiet">It only raises a number or is used up at once, so there is no moment at which its small card glows.</param>
    /// <param name="Stats">Base values in place of the hero's own.</param>
    /// <param name="Before">Sets the stage in both fights, before the card is picked.</param>
    /// <param name="Hero">In place of the deck's.</param>
    public sealed record Trial(Func<CardTable, double> Measure, double Least, double Most = double.MaxValue, string Enemies = Dummy,
        string After = "", float Health = 1, int Rounds = 120, string Kind = "melee-enemy", bool IsQuiet = false, string Stats = "",
        Action<CardTable>? Before = null, string? Hero = null);

    /// <summary>The identifier of the hero who tries them.</summary>
    public abstract string Hero { get; }

    public abstract Dictionary<string, Trial> Trials { get; }

    public static Func<CardTable, double> Said(string text) => table => table.Arena.Services.Texts.Count(said => said == text);

    public static double Heard(CardTable table, string sound) => table.Arena.Services.Sounds.Count(heard => heard == sound);

    public static IEnumerable<DamageInstance> Strikes(CardTable table) =>
        table.Arena.HitsBy(table.Hero).Where(hit => hit.ContainsDamageTag(table.Arena.Tags.NormalDamageTag));

    public static IEnumerable<DamageInstance> Skills(CardTable table) => table.Arena.HitsBy(table.Hero).Except(Strikes(table));

    public static IEnumerable<DamageInstance> Ticks(CardTable table) =>
        Skills(table).Where(hit => hit.ContainsDamageTag(table.Arena.Tags.DotDamageTag));

    public static IEnumerable<DamageInstance> Casts(CardTable table) =>
        Skills(table).Where(hit => hit.ContainsDamageTag(table.Arena.Tags.SkillDamageTag));

    public static IEnumerable<DamageInstance> Suffered(CardTable table) =>
        table.Arena.Hits.Where(hit => hit.Target == table.Hero.GetAttackable());

    public static double Damage(IEnumerable<DamageInstance> hits) =>
        hits.Where(hit => !hit.IsMissed).Sum(hit => (double)hit.Damage);

    public static double Dealt(CardTable table) => Damage(table.Arena.HitsBy(table.Hero));

    // The first heal is the one with which every wave starts.
    public static double Healed(CardTable table) =>
        table.Arena.Services.Numbers.Where(number => number.IsHeal).Skip(1).Sum(number => number.Value);
}
