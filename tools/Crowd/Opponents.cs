/*
 * Fills a fresh server with made-up players and lets one simulated game look for opponents among
 * them. Measure builds one set of saves per career, gives each other player a random number of
 * stars and the saves of the matching career, and then calls Search, which draws a new strength
 * for the searching player in each match and asks the game's own services for a rival. The result
 * is one sentence with how often real teams and troops were found and how strong they were. Both
 * halves share StarsOf and Career.Of, so the searcher is drawn from the same spread as the others.
 */
using BackendHttp;
using Brimvale.Common.Data;
using Brimvale.Common.Gear;
using Brimvale.Common.Pantheon;
using Brimvale.Common.PlayerLevel;
using Brimvale.Engine.Templates;
using Brimvale.Features.Pantheon.Opponents;
using Brimvale.Testing;
using Newtonsoft.Json.Linq;
using Zarnok.Backend.Server;

namespace Brimvale.Crowd;

/// <summary>How many matches of a league are fought against real players' teams, as the game's own search finds them.</summary>
static class Opponents
{
    /// <summary>
    /// FewestStars is also the first career's threshold, so that any number StarsOf draws has a
    /// career.
    /// </summary>
    const int AtATime = 32, FewestStars = 700, MostStars = 12_000;

    /// <summary>What players have who have come so far.</summary>
    static readonly Career[] Careers =
    [
        new(27, FewestStars, "heron", 11), new(49, 2300, "heron+0", 15), new(95, 6700, "heron+1:epic", 19),
        new(135, MostStars, "heron+2:legendary", 22),
    ];

    /// <summary>
    /// Only these parts of a save are written to the server, and each must be present in the
    /// serialized game.
    /// </summary>
    static readonly string[] Shown =
        ["BlueStarsData", "HeroesData", "GearData", "PetsData", "PetsBuildData", "PantheonHeroSelectedCardsData", "PantheonUnitsData"];

    /// <param name="players">With the one who searches, who has another strength and another glory in each match.</param>
    public static async Task<string> Measure(int players, int matches)
    {
        // Seeded with the number of players, so the same arguments draw the same crowd.
        var (content, random) = (ContentCatalog.Of(Engine.ContentFolder.Locate()), new Random(players));
        // AsOrdered keeps the results in the order of Careers, which the lookup by index further
        // down relies on.
        var teams = Careers.AsParallel().AsOrdered().Select(career => SavesOf(career, content)).ToList();
        await using var servers = await Servers.Start(1, onPostgres: false);
        // Drawn into a list before the parallel loop, because Random is not thread-safe and the
        // order of draws would vary. The searcher is the one player left out.
        var others = Enumerable.Range(1, players - 1).Select(number => (number, StarsOf(random), random.NextDouble())).ToList();
        await Parallel.ForEachAsync(others, new ParallelOptions { MaxDegreeOfParallelism = AtATime }, async (other, _) =>
        {
            var (number, stars, luck) = other;
            using var client = new BackendHttpClient(servers.Addresses[0], servers.Key, new HttpAdapter(servers.Addresses[0]));
            await client.AuthenticateDeviceAsync(new() { Account = new() { Id = $"the-device-of-player-{number}" } });
            await client.WriteLeaderboardRecordAsync(new() { LeaderboardId = "blue_stars_global", Score = stars });
            // Glory lies between nothing and the player's stars, as Search also draws it for its
            // own player.
            await client.PantheonSyncAsync(new() { LeagueId = 1, Score = (long)(stars * luck) });
            await client.WriteStorageObjectsAsync(new() { Objects = teams[Array.IndexOf(Careers, Career.Of(stars))] });
        });
        return Search(servers, content, matches, random);
    }

    /// <summary>
    /// Spreads players evenly over ratios rather than differences, so low numbers are more common.
    /// A draw of 0 gives 700, 0.5 gives 2898, and one near 1 comes close to 12,000. Without the
    /// cast, the division would drop its fraction.
    /// </summary>
    static int StarsOf(Random random) => (int)(FewestStars * Math.Pow((double)MostStars / FewestStars, random.NextDouble()));

    static List<WriteStorageObject> SavesOf(Career career, ContentCatalog content)
    {
        using var game = new TestGame(content: content).AtChapter(career.Chapter, gear: "heron");
        career.Dress(game);
        var saves = JObject.Parse(game.Get<IDataHandler>().SerializeDataToJson());
        return [.. Shown.Select(key => new WriteStorageObject { Collection = "PlayerData", Key = key, Value = saves[key]!.ToString() })];
    }

    static string Search(Servers servers, ContentCatalog content, int matches, Random random)
    {
        var line = new PatientLine();
        // This game talks to the server that Measure has filled, so the crowd must be written
        // before it searches.
        using var game = new TestGame(
            bind: services => line.Bind(services, BackendServerSettings.For(servers.Addresses[0], servers.Key)), content: content)
            .AtChapter(Careers[0].Chapter, gear: "heron");
        var (season, heroes, opponents) =
            (game.Get<IPantheonSeasonService>(), game.Get<IPantheonHeroSelectionService>(), game.Get<IPantheonBotSnapshotService>());
        var power = game.Get<IPantheonBotCandidatePowerEvaluator>();
        var (teams, troops, strengths) = (0, 0, new List<double>());
        for (var match = 0; match < matches; match++)
        {
            var stars = StarsOf(random);
            game.Get<IBlueStarsService>().SetAmount(stars);
            Career.Of(stars).Dress(game);
            season.SetScore((long)(stars * random.NextDouble()));
            game.World.Run(1);

            heroes.SetOpponentHeroDefinition(null, EPantheonGameModeType.Main);
            var rival = heroes.GetOpponentHeroDefinition(EPantheonGameModeType.Main)!.GetDefinitionId();
            var own = game.Get<IPantheonService>().GetPlayerHeroDefinition()!.GetDefinitionId();
            var target = game.Get<IPantheonMatchmakingTargetScoreService>().CalculateOpponentTargetScore(own, rival);
            // The answer comes through a callback, so the game is run until it has set the result.
            EPantheonBotSnapshotFetchResult? result = null;
            opponents.FetchSnapshotForOpponentHero(rival, target, useNetPower: true, answer => result = answer);
            game.RunUntil(() => result != null);
            // A match without a snapshot still counts in the total, but adds no team, troops or
            // strength.
            if (opponents.CurrentSnapshot is not { } found) continue;
            if (found.Hero.HasRemoteData) teams++;
            if (found.PantheonUnits.HasRemoteData) troops++;
            // Above 1 the opponent is the stronger one; both powers are net, so they can be
            // compared.
            strengths.Add((double)(float)(power.ComputeCandidateEffectivePower(rival, useNetPower: true, found)
                / power.ComputeLocalPlayerEffectivePower(own, useNetPower: true)));
        }
        // Sorted so that the ends and the middle can be read by index. Of four strengths, the
        // middle one is the third.
        strengths.Sort();
        return $"{teams} of {matches} matches against another player's gear and pets, {troops} against another player's troops. "
            + $"The opponents were {strengths[0]:N2} to {strengths[^1]:N2} times as strong as the player, the middle one "
            + $"{strengths[strengths.Count / 2]:N2} times.";
    }

    /// <summary>
    /// Stars is the least number from which a career applies.
    /// </summary>
    sealed record Career(int Chapter, int Stars, string Gear, int GearLevel)
    {
        /// <summary>
        /// Needs Careers in rising order of stars: 3000 gives the one that starts at 2300. Fewer
        /// than the first one's stars would throw.
        /// </summary>
        public static Career Of(int stars) => Careers.Last(career => career.Stars <= stars);

        public void Dress(TestGame game)
        {
            var gear = game.Get<IGearService>();
            gear.Wear(Gear);
            foreach (var slot in Enum.GetValues<GearSlotType>()) gear.SetSlotLevel(slot, GearLevel);
        }
    }
}
