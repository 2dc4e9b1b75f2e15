/*
 * Checks that what older versions have saved is still read, merged and paid. Most tests hand a
 * piece of old JSON to Read, then merge it or move it on and look at the result. MembersOf lists
 * the member paths that the serializer knows, for comparison with the stored list. The last test
 * starts the whole game on a save of the first version and plays on from its battle.
 */
using System.Collections.Immutable;
using Brimvale.Common.Campaign;
using Brimvale.Common.Currencies;
using Brimvale.Common.Data;
using Brimvale.Common.Heroes;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.PlayerLevel;
using Brimvale.Features.Battle.Flow;
using Brimvale.Features.Events.ChapterRace;
using Brimvale.Features.GiftCards;
using Brimvale.Features.Pantheon;
using Brimvale.Features.SeasonPass;
using Newtonsoft.Json.Serialization;

namespace Brimvale.Saves.Tests.WholeGame;

public sealed class OldSaveTests
{
    static readonly DefaultContractResolver Contracts = new();
    static readonly NewtonsoftJsonSerializer Serializer = new();

    // Whoever comes from an older version loses what no member reads any more. A list of members stands beside this test: add to it what a
    // version that goes out to players saves. A member that has gone gets a property without a getter that hands its value on.
    [Fact]
    public void WhateverWasEverSavedIsStillRead()
    {
        // Paths begin with the name of the data class, as in ChapterRaceData.StartTime.
        var members = SpoiltSaveTests.DataClasses().SelectMany(type => MembersOf(type, type.Name, [])).ToHashSet();
        var saved = File.ReadAllLines(Path.Combine(AppContext.BaseDirectory, "WholeGame", "saved-members.txt"));
        // The comparison goes one way: a listed path that has no member fails, while a new member
        // that is missing from the list goes unnoticed.
        Assert.Empty(saved.Except(members));
    }

    [Fact]
    public void ARaceThatAnOlderVersionHasPaidIsNotPaidAgainByAMerge()
    {
        var start = new DateTime(2026, 12, 21);
        // Only LastFinishedStart says that the race was paid; the other copy, of the same start,
        // still has it as FinishedUnclaimed.
        var paid = Read<ChapterRaceData>("""{ "StartTime": "2026-12-21T00:00:00", "LastFinishedStart": "2026-12-21T00:00:00" }""");
        var open = new ChapterRaceData { StartTime = start, EventState = LiveEventState.FinishedUnclaimed, Players = [new()] };
        open.MergeWith(paid);
        Assert.True(open.IsFinished(start));
        // The old member is read but must not be written again.
        Assert.DoesNotContain("LastFinishedStart", Serializer.Serialize(open));
    }

    /// <summary>
    /// The summary is of season 4. Whoever was last told of season 3 is still owed it; whoever was
    /// told of season 4 has had it.
    /// </summary>
    [Theory]
    [InlineData(3, 1)]
    [InlineData(4, 0)]
    public void ALeagueSeasonThatAnOlderVersionOwesIsPaid(int lastSeasonToldOf, int summaries) => Assert.Equal(summaries,
        Read<PantheonSeasonData>($$"""
            { "LastSeasonPopupShownForSeasonId": {{lastSeasonToldOf}}, "PreviousSeasonSummary": {}, "SummarySeasonId": 4 }
            """).PreviousSeasonSummaries.Count);

    // The other device's copy is of the day on which the card was bought.
    [Theory]
    [InlineData("2027-02-10", "2027-02-12", 19, 0, 21)]
    [InlineData("2027-03-01", "2027-04-10", 0, 2, 2)]
    public void AGiftCardOfAnOlderVersionPaysTheDaysThatItOwes(string lastClaim, string lastLogin, int daysLeft, int unclaimed, int owed)
    {
        // In the first case 19 days are left and the 2 days from the last claim to the last login
        // are unclaimed, which makes 21. In the second the card has run out with 2 days unclaimed,
        // and the long absence until April adds none.
        var (card, other) = (ReadCard(lastClaim, lastLogin, daysLeft, unclaimed), ReadCard("2027-02-02", "2027-02-02", 29, 0));
        card.MergeWith(other);
        // The other copy still has 29 days left, so a merge that took the larger rest would owe
        // too much.
        Assert.Equal(owed, card.DaysBought - card.DaysUsed);
    }

    // As after a date that was wrong for a while: the pass waits in a season that was left.
    [Fact]
    public void ASeasonThatAnOlderVersionHadLeftIsFoundAgain()
    {
        var pass = Read<SeasonPassData>("""
            { "Season": 15, "IsRevampSeason": true, "EndedSeason": { "Season": 14, "XP": 30 },
                "LeftSeasons": [{ "Season": 14, "XP": 20, "PremiumTier1Unlocked": true }, { "Season": 16, "XP": 5 }] }
            """);
        pass.Begin(16, default);
        // Season 16 goes on with the 5 XP it was left with. Season 14 stands in the save twice,
        // and both entries become one: the higher XP of 30 from the one, the unlocked tier from
        // the other.
        Assert.Equal((5, 30, true), (pass.CurrentXP, pass.LeftProgress[0].XP, pass.LeftProgress[0].PremiumTier1Unlocked));
    }

    [Theory]
    [InlineData(null)]
    [InlineData("cm_feet")]
    public void ASaveOfTheFirstVersionKeepsItsProgressAndItsBattle(string? takenButNotInTheDeck)
    {
        var documents = SavedGame.FirstVersion();
        // The second case swaps the id of the first card taken in the battle for one outside the
        // deck; progress and battle must be kept all the same.
        if (takenButNotInTheDeck != null) documents["ChapterLevelData"]!["AcquiredSkillCards"]![0]!["SkillCardId"] = takenButNotInTheDeck;
        using var saved = new SavedGame(documents);
        using var game = saved.Start().Loaded();

        Assert.Equal(4, game.Get<IMainChapterService>().GetTopCompletedChapter());
        Assert.Equal(3, game.Get<IHeroesService>().GetHeroServiceItem("Yasuhiro")!.GetLevel());
        Assert.Equal(900, (int)game.Get<ICoinsService>().GetAmount());
        Assert.Equal(54, game.Get<IBlueStarsService>().GetAmount());

        using var player = new AutoPlayer(game);
        // MoveOn is called at each step until a fight has begun, which shows that the saved battle
        // can be played and not just loaded.
        game.RunUntil(() =>
        {
            player.MoveOn();
            return player.State is FightState;
        });
        // The battle goes on at the saved wave and does not begin again at the first.
        Assert.Equal(2, game.Get<IMainChaptersBattleService>().GetWaveIndex());
        Assert.Empty(game.Log.Warnings);
        Assert.Empty(game.Log.Errors);
    }

    /// <summary>
    /// Builds a card in the old form, in which the claims are told by two dates and two counts,
    /// while the tests ask for days bought and used.
    /// </summary>
    static GiftCardData ReadCard(string lastClaim, string lastLogin, int daysLeft, int unclaimed) => Read<GiftCardsData>($$"""
        { "GiftCards": [{ "LastClaimTime": "{{lastClaim}}T00:00:00", "LastLoginTime": "{{lastLogin}}T00:00:00",
            "AvailableDaysLeft": {{daysLeft}}, "ExpiredUnclaimedDays": {{unclaimed}} }] }
        """).GiftCards[0];

    static T Read<T>(string json) where T : BaseData => (T)Serializer.Deserialize(json, typeof(T))!;

    /// <summary>
    /// Gives each member's path, followed by the paths inside its type. The set holds the types on
    /// the way down to this one, so a type that contains itself ends the walk, while one that
    /// stands under two members is walked under both. Types that are not saved as JSON objects have
    /// no members of their own.
    /// </summary>
    static IEnumerable<string> MembersOf(Type type, string path, ImmutableHashSet<Type> outer) =>
        outer.Contains(type) || Contracts.ResolveContract(type) is not JsonObjectContract { Properties: var members } ? []
        : from member in members
          where !member.Ignored
          let place = $"{path}.{member.PropertyName}"
          from inner in SavedDateTests.PartsOf(member.PropertyType!).SelectMany(part => MembersOf(part, place, outer.Add(type)))
              .Prepend(place)
          select inner;
}
