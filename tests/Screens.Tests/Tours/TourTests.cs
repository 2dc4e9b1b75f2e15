using Brimvale.Common.Localization;
using Brimvale.Engine;
using Brimvale.Features.Battle.Flow;
using Brimvale.Features.Localization;

namespace Brimvale.Screens.Tests.Tours;

public sealed class TourTests
{
    const int WildMoves = 40;
    const int FramesBetweenEscapes = 90;

    /// <summary>All of them, or those that BRIMVALE_TOUR names, with blanks between.</summary>
    public static TheoryData<string> Tours => [.. Environment.GetEnvironmentVariable("BRIMVALE_TOUR")?.Split(' ') ?? [.. Tour.All().Keys]];

    [Theory]
    [MemberData(nameof(Tours))]
    public void EveryScreenIsTranslatedAndHoldsItsTexts(string name)
    {
        var faults = TextTable.Languages.SelectMany(language => Read(name, language).Select(fault => $"{language}, {fault}")).ToList();

        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    [Theory]
    [MemberData(nameof(Tours))]
    public void AfterWildPressingOnAnyScreenThePlayerStillGetsToAFight(string name)
    {
        var tour = Tour.All()[name];
        for (var last = 0; last < tour.Stops.Length; last++)
        {
            using var game = tour.Start();
            foreach (var stop in tour.Stops[..(last + 1)]) Tour.GoTo(stop, game);

            List<string> moves = [$"{tour.Stops[last].Screen}:"];
            var failure = Record.Exception(() => RaveAndRecover(game, new SeededRandom(last), moves));
            Assert.True(failure == null, $"{string.Join(' ', moves)}\n{failure}");
        }
    }

    static SortedSet<string> Read(string name, LanguageCode language)
    {
        var tour = Tour.All()[name];
        using var game = tour.Start(services => services.Rebind<SystemLanguage>().FromInstance(new SystemLanguage(language)));
        var reader = new Proofreader(game, language);
        foreach (var stop in tour.Stops)
        {
            Tour.GoTo(stop, game);
            reader.Read(stop.Screen);
            if (Proofreader.IsDrawn(language)) game.World.Snap($"languages/{language}-{name}-{stop.Screen}");
        }

        return reader.Faults;
    }

    static void RaveAndRecover(TestGame game, IRandom random, List<string> moves)
    {
        var monkey = new Monkey(game, random, moves.Add);
        for (var move = 0; move < WildMoves; move++)
        {
            monkey.Act();
            for (var frames = random.Next(20); frames > 0; frames--) game.World.Step();
            game.ThrowOnErrors();
        }

        using var player = new AutoPlayer(game);
        game.RunUntil(() =>
        {
            player.MoveOn();
            if (player.State == null && game.World.Clock.Frame % FramesBetweenEscapes == 0)
            {
                if (game.Player.CanPress("fightTab")) game.Player.Press("fightTab");
                else game.Player.Back();
            }

            return player.State is FightState;
        }, withinSeconds: 300);
    }
}
