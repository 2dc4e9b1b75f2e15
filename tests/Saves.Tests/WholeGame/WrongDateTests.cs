using System.Text.RegularExpressions;
using Brimvale.Common.Data;
using Brimvale.Common.GiftCards;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Mail;
using Brimvale.Common.Rewards;
using Brimvale.Common.SeasonPass;
using Brimvale.Common.Time;
using Newtonsoft.Json.Linq;

namespace Brimvale.Saves.Tests.WholeGame;

/// <summary>
/// The date of a machine is wrong for half a minute. The month with it must bring all that comes round by itself as often as ever: the
/// player of the careers takes whatever there is, so that a new feature is held to this without being named here.
/// </summary>
public sealed partial class WrongDateTests
{
    const int Days = 30;

    internal const int PointsADay = 25;

    /// <summary>By the clock that is a week behind.</summary>
    const int DaysThatMayBeLost = 7;

    /// <summary>They come with what was earned, and not with a date.</summary>
    static readonly string[] FollowFromGrowth = ["OpenLevelChests", "BuyAPack", "battles and screens"];

    static readonly Lazy<Month> UsualMonth = new(() => LiveAMonth(0, ECareerTrouble.None, onDay: 1));

    [Theory]
    [InlineData(40, ECareerTrouble.None)]
    [InlineData(400, ECareerTrouble.None)]
    [InlineData(-7, ECareerTrouble.None)]
    [InlineData(-9000, ECareerTrouble.None)]
    [InlineData(6, ECareerTrouble.TwoMachines)]
    [InlineData(40, ECareerTrouble.TwoMachines)]
    [InlineData(400, ECareerTrouble.TwoMachines)]
    [InlineData(-7, ECareerTrouble.TwoMachines)]
    [InlineData(7, ECareerTrouble.None, 4)]
    [InlineData(14, ECareerTrouble.TwoMachines, 8)]
    public void AMonthWithAWrongDateIsLikeAnyOther(int daysAhead, ECareerTrouble trouble, int onDay = 1)
    {
        var (usual, month) = (UsualMonth.Value, LiveAMonth(daysAhead, trouble, onDay));

        Assert.Equal(usual.Takings, month.Takings);
        Assert.All(usual.Dates, date =>
            Assert.Equal(date.Value, month.Dates.GetValueOrDefault(date.Key), TimeSpan.FromDays(DaysThatMayBeLost)));
    }

    // So that setting it to and fro brings no more than setting it on day by day. What can be had only once, no career takes twice.
    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    public void AClockThatIsSetBackBringsNothing(int days)
    {
        using var career = new Career(seed: 1);
        career.BeginAt(chapter: 25);
        career.VisitHome(daysToNext: days);
        for (var time = 0; time < 2; time++)
        {
            career.VisitHome(daysToNext: -days);

            // The guild's quests pay for what was done at the visit before.
            Assert.Empty(TakingsOf(career, () => career.VisitHome(daysToNext: days)).Except(["LookAfterGuild"]));
        }
    }

    internal static List<string> TakingsOf(Career career, Action visit)
    {
        var before = new Dictionary<(string Source, string Wallet), double>(career.Sources);
        visit();
        return [.. career.Sources.Where(now => now.Value > before.GetValueOrDefault(now.Key)).Select(now => now.Key.Source).Distinct()
            .Except(FollowFromGrowth)];
    }

    /// <summary>The points are those of the battles that these players don't fight. Nothing is left for a season's end.</summary>
    /// <returns>Whether there were any.</returns>
    internal static bool EarnSeasonRewards(TestGame game)
    {
        var pass = game.Get<ISeasonPassService>();
        pass.AddXP(PointsADay);
        return Enumerable.Range(1, pass.GetLevelsCount())
            .Sum(level => Enum.GetValues<SeasonPassTier>().Sum(tier => pass.ClaimReward(tier, level).Count)) > 0;
    }

    static Month LiveAMonth(int wrongDaysAhead, ECareerTrouble trouble, int onDay)
    {
        using var career = new Career(seed: 1, trouble: trouble);
        var (days, dates) = (new SortedDictionary<string, List<int>>(), new Dictionary<string, DateTime>());
        career.BeginAt(chapter: 25);
        career.VisitHome(look: () => BuyAndReceive(career.Game));
        for (var day = 1; day <= Days; day++)
        {
            if (day == onDay) career.StartWithWrongDate(wrongDaysAhead, isOffline: trouble == ECareerTrouble.TwoMachines);
            foreach (var source in TakingsOf(career, () => career.VisitHome(look: Look))) Note(source, day);

            void Look()
            {
                Array.ForEach(OpenWindows(career.Game), window => Note(window, day));
                if (day == Days) dates = DatesIn(career.Game.Get<IDataHandler>().SerializeDataToJson());
            }
        }

        return new(string.Join('\n', days.Select(entry => $"{entry.Key}: {string.Join(' ', entry.Value)}")), dates);

        void Note(string what, int day) => (days.TryGetValue(what, out var noted) ? noted : days[what] = []).Add(day);
    }

    /// <summary>The latest at each place of the save. What has stopped coming round has an old one, or one that is far off.</summary>
    internal static Dictionary<string, DateTime> DatesIn(string save) => (
        from document in JObject.Parse(save).Properties()
        from value in JObject.Parse((string)document.Value!).Descendants().OfType<JValue>()
        where value.Type == JTokenType.Date && !value.Path.StartsWith("Left", StringComparison.Ordinal)
        let place = $"{document.Name}.{PlaceInList.Replace(value.Path, "")}"
        group value.Value<DateTime>() by place).ToDictionary(place => place.Key, place => place.Max());

    [GeneratedRegex(@"\[\d+\]")]
    private static partial Regex PlaceInList { get; }

    static void BuyAndReceive(TestGame game)
    {
        game.Get<ISeasonPassService>().ActivatePremium();
        EarnSeasonRewards(game);
        game.Get<IGiftCardsService>().GetGiftCardItem("diamonds")!.ActivateFromReward();
        game.Get<IMailService>().CreateLetter("prize", new(ELetterType.BattleRushEnded, [], []), game.Get<IDateTimeService>().ServerNow,
            [game.Get<IRewardsService>().CreateDiamondsReward(500)]);
    }

    static string[] OpenWindows(TestGame game)
    {
        var (pass, card) = (game.Get<ISeasonPassService>(), game.Get<IGiftCardsService>().GetGiftCardItem("diamonds")!);
        var road = game.Get<IBountyRoadService>();
        (string Name, bool IsOpen)[] windows =
        [
            ($"season {pass.GetCurrentSeason()}", true),
            ("paid season", pass.TierIsUnlocked(SeasonPassTier.PremiumTier1)),
            ("season's rewards", EarnSeasonRewards(game)),
            ($"bounty road {road.GetCurrentBountyRoadIndex()}", road.GetIsAvailable()),
            ("special days", game.Get<ISpecialDaysEventService>().IsEventAvailable()),
            ("diamond pass", card.IsActive),
        ];
        return [.. windows.Where(window => window.IsOpen).Select(window => window.Name)];
    }

    /// <param name="Takings">On which days there was something to take, and what was open.</param>
    /// <param name="Dates">Those in the save at the end.</param>
    sealed record Month(string Takings, Dictionary<string, DateTime> Dates);
}
