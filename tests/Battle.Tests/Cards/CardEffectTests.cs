using Brimvale.Common.SkillCards;
using Brimvale.Features.Battle.Board;

namespace Brimvale.Battle.Tests;

/// <summary>The same long fight with and without a card must show the difference that its text promises.</summary>
public sealed class CardEffectTests
{
    const string Dummy = "Health 900000, Attack 10, MovementSpeed 900";
    const string Minion = "Health 8, Attack 1, XPOnDeath 0.5";
    const string Boss = Dummy + ", IsBoss 1, BossStats.HighDamageReduction 1";

    /// <summary>These work on the board, and are tried in a whole battle by <c>CardsInBattleTests</c>.</summary>
    static readonly string[] BoardCards = ["cm_handful", "cm_gate"];

    /// <summary>These only raise a number or are used up at once, so there is no moment at which their small card could glow.</summary>
    static readonly string[] QuietCards =
        ["cm_edge", "cm_blood", "cm_guard", "cm_slayer", "cm_breather", "cm_change", "he_rice", "he_bath"];

    /// <param name="Measure">What the card should raise.</param>
    /// <param name="Least">The range of the factor between the two fights; a measure that starts at 0 must only rise.</param>
    /// <param name="After">Cards that the hero has in both fights.</param>
    /// <param name="Health">The share of his health with which the hero starts.</param>
    sealed record Trial(Func<CardTable, double> Measure, double Least, double Most = double.MaxValue, string Enemies = Dummy,
        string After = "", float Health = 1, int Rounds = 120, string Kind = "melee-enemy");

    static readonly Dictionary<string, Trial> Trials = new()
    {
        ["ya_twin"] = new(Said("battle.strikes-2"), 1.4, 2.8),
        ["ya_triple"] = new(Said("battle.strikes-3"), 2, 4.5),
        ["ya_flurry"] = new(table => Math.Min(Said("battle.strikes-4")(table), Said("battle.strikes-5")(table)), 2),
        ["ya_fifth"] = new(Said("battle.strikes-5"), 2),
        ["ya_step"] = new(table => Strikes(table).Count(), 1.35, 1.65),
        ["ya_rising"] = new(Dealt, 1.03, 1.15),
        ["ya_parry"] = new(table => Suffered(table).Count(hit => hit.IsParried), 1.5, 3),
        ["ya_riposte"] = new(Said("battle.riposte"), 2, 4.5),
        ["ya_kunai"] = new(table => Skills(table).Count() / Said("battle.riposte")(table), 2.9, 3.1,
            After: "ya_riposte", Kind: "ranged-enemy"),
        ["ya_blast"] = new(table => Damage(Skills(table)), 1.5, After: "ya_riposte ya_kunai", Kind: "ranged-enemy"),
        ["ya_mirror"] = new(table => Skills(table).Count() - Said("battle.riposte")(table), 2, After: "ya_parry", Kind: "ranged-enemy"),
        ["ya_stance"] = new(table => Suffered(table).Count(hit => hit.IsParried), 2.5),
        ["ya_anger"] = new(Dealt, 1.1, 1.3),
        ["ya_mark"] = new(table => Strikes(table).Count(hit => hit.IsCrit), 3),
        ["ya_spirit"] = new(table => Skills(table).Count(), 3),
        ["ya_mercy"] = new(Said("battle.finisher"), 2, Enemies: "Health 300, Attack 1"),
        ["ya_harvest"] = new(Healed, 2, Enemies: Minion, Health: 0.3f),
        ["cm_edge"] = new(Dealt, 1.15, 1.21),
        ["cm_blood"] = new(table => table.Hero.Health(), 1.19, 1.23),
        ["cm_guard"] = new(table => Damage(Suffered(table)), 0.9, 0.92),
        ["cm_eye"] = new(table => Strikes(table).Count(hit => hit.IsCrit), 1.5, 2.8),
        ["cm_cruel"] = new(table => Damage(Strikes(table).Where(hit => hit.IsCrit)), 1.26, 1.27),
        ["cm_again"] = new(table => Strikes(table).Count(), 1.05, 1.3),
        ["cm_tithe"] = new(Healed, 2, Health: 0.3f),
        ["cm_feet"] = new(table => Suffered(table).Count(hit => hit is { IsMissed: true, IsParried: false }), 2),
        ["cm_momentum"] = new(table => (double)table.Hero.GetAttack(), 1.5, Enemies: Minion, Rounds: 5),
        ["cm_cornered"] = new(Dealt, 1.35, 1.46, Health: 0.45f),
        ["cm_campfire"] = new(table => table.Hero.Health(), 1.14, 1.15, Health: 0.3f, Rounds: 0),
        ["cm_pockets"] = new(table => table.Arena.Get<IExperienceBallsOnFloorTracker>().Count, 1.25, 1.8, Enemies: Minion),
        ["cm_slayer"] = new(Dealt, 1.29, 1.31, Enemies: Boss),
        ["cm_breather"] = new(table => table.Hero.Health(), 1.08, 1.09, Health: 0.3f, Rounds: 0),
        ["cm_change"] = new(table => table.Skills.ExperienceBalls, 1.99, 2.01, After: "cm_change", Rounds: 0),
        ["he_rice"] = new(table => table.Hero.Health(), 1.71, 1.72, Health: 0.3f, Rounds: 0),
        ["he_bath"] = new(table => table.Hero.Health(), 2.57, 2.58, Health: 0.3f, Rounds: 0),
    };

    public static TheoryData<string> CardIds => [.. Trials.Keys];

    [Theory]
    [MemberData(nameof(CardIds))]
    public void ACardDoesWhatItSays(string id)
    {
        var trial = Trials[id];
        var (without, with) = (Fight(trial, ""), Fight(trial, id));

        if (without == 0) Assert.True(with > 0, "The card did nothing.");
        else Assert.InRange(with / without, trial.Least, trial.Most);
    }

    [Fact]
    public void EveryCardIsTried()
    {
        using var table = new CardTable();
        Assert.Equal(table.Cards.Select(card => card.GetDefinitionId()).Order(), Trials.Keys.Concat(BoardCards).Order());
    }

    static double Fight(Trial trial, string card)
    {
        using var table = new CardTable("Health 100000");
        var arena = table.Arena;
        arena.Scene.Container.Bind<IExperienceBallsOnFloorTracker>().To<ExperienceBallsOnFloorTracker>();
        arena.Scene.Container.Bind<IXpDropService>().To<XpDropService>();
        arena.Get<IInstantiator>().Instantiate(Arena.Template("experience-drops"));
        table.WoundTo(trial.Health);
        table.Pick($"{trial.After} {card}");

        arena.Events.OnWaveOrSubWaveStart();
        arena.Events.OnStartWaveBattle();
        for (var round = 0; round < trial.Rounds; round++)
        {
            while (arena.Units.EnemyUnits.Count(enemy => !enemy.IsDead()) < 3) arena.Enemy(trial.Enemies, basedOn: trial.Kind);
            arena.Round();
        }

        arena.World.Run(3);
        if (card != "" && !QuietCards.Contains(card)) Assert.Contains(SkillCardSource.Of(card, 1), arena.Services.CardFlashes);
        return trial.Measure(table);
    }

    static Func<CardTable, double> Said(string text) => table => table.Arena.Services.Texts.Count(said => said == text);

    static IEnumerable<DamageInstance> Strikes(CardTable table) =>
        table.Arena.HitsBy(table.Hero).Where(hit => hit.ContainsDamageTag(table.Arena.Tags.NormalDamageTag));

    static IEnumerable<DamageInstance> Skills(CardTable table) => table.Arena.HitsBy(table.Hero).Except(Strikes(table));

    static IEnumerable<DamageInstance> Suffered(CardTable table) => table.Arena.Hits.Where(hit => hit.Target == table.Hero.GetAttackable());

    static double Damage(IEnumerable<DamageInstance> hits) => hits.Where(hit => !hit.IsMissed).Sum(hit => (double)hit.Damage);

    static double Dealt(CardTable table) => Damage(table.Arena.HitsBy(table.Hero));

    // The first heal is the one with which every wave starts.
    static double Healed(CardTable table) =>
        table.Arena.Services.Numbers.Where(number => number.IsHeal).Skip(1).Sum(number => number.Value);
}
