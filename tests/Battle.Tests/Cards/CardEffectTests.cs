/*
 * Fights each trial twice, once without the card and once with it, and compares the trial's
 * measure between the two. The trials come from the subclasses of CardTrials, found by reflection,
 * so a new deck needs no registration here. Both fights use the same default seed and the same
 * preparation, which leaves the card as the intended difference.
 */
using Brimvale.Common.SkillCards;
using Brimvale.Features.Battle.Board;

namespace Brimvale.Battle.Tests;

/// <summary>The same long fight with and without a card must show the difference that its text promises.</summary>
public sealed class CardEffectTests
{
    /// <summary>These work on the board, and are tried in a whole battle by <c>CardsInBattleTests</c>.</summary>
    static readonly string[] BoardCards = ["cm_handful", "cm_gate"];

    /// <summary>
    /// Each subclass needs a constructor without parameters, and a card tried by two decks makes
    /// ToDictionary throw, which fails the whole class. A row without a hero takes that of its
    /// deck.
    /// </summary>
    static readonly Dictionary<string, CardTrials.Trial> Trials = typeof(CardTrials).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(CardTrials)) && !type.IsAbstract)
        .Select(type => (CardTrials)Activator.CreateInstance(type)!)
        .SelectMany(deck => deck.Trials.Select(row => (row.Key, row.Value with { Hero = row.Value.Hero ?? deck.Hero })))
        .ToDictionary();

    public static TheoryData<string> CardIds => [.. Trials.Keys];

    [Theory]
    [MemberData(nameof(CardIds))]
    public void ACardDoesWhatItSays(string id)
    {
        var trial = Trials[id];
        var (without, with) = (Fight(trial, ""), Fight(trial, id));

        // From zero no factor can be formed, so any rise will do.
        if (without == 0) Assert.True(with > 0, "The card did nothing.");
        else Assert.InRange(with / without, trial.Least, trial.Most);
    }

    [Fact]
    public void EveryCardIsTried()
    {
        using var table = new CardTable();
        var (cards, tried) = (table.Cards.Select(card => card.GetDefinitionId()).ToList(), Trials.Keys.Concat(BoardCards).ToList());
        // Compares both ways: cards without a trial, and trials or board cards whose identifier
        // matches no card.
        var (untried, unknown) = (string.Join(' ', cards.Except(tried)), string.Join(' ', tried.Except(cards)));
        Assert.True(untried == "", $"These cards need a row in the CardTrials of their deck: {untried}");
        Assert.True(unknown == "", $"These rows of CardTrials are for cards that don't exist: {unknown}");
    }

    static double Fight(CardTrials.Trial trial, string card)
    {
        // The trial's stats come last so that they can override this large health.
        using var table = new CardTable($"Health 100000,{trial.Stats}", hero: trial.Hero!);
        var arena = table.Arena;
        arena.Scene.Container.Bind<IExperienceBallsOnFloorTracker>().To<ExperienceBallsOnFloorTracker>();
        arena.Scene.Container.Bind<IXpDropService>().To<XpDropService>();
        arena.Get<IInstantiator>().Instantiate(Arena.Template("experience-drops"));
        // Wounding comes before any card, so the share refers to the health he has without them.
        table.WoundTo(trial.Health);
        table.Pick(trial.After);
        trial.Before?.Invoke(table);
        table.Pick(card);

        arena.Events.OnWaveOrSubWaveStart();
        arena.Events.OnStartWaveBattle();
        for (var round = 0; round < trial.Rounds; round++)
        {
            while (arena.Units.EnemyUnits.Count(enemy => !enemy.IsDead()) < 3) arena.Enemy(trial.Enemies, basedOn: trial.Kind);
            arena.Round();
        }

        // Gives effects still under way time to land before measuring.
        arena.World.Run(3);
        if (card != "" && !trial.IsQuiet) Assert.Contains(SkillCardSource.Of(card, 1), arena.Services.CardFlashes);
        return trial.Measure(table);
    }
}
