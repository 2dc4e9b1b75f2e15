/*
 * Checks the small records kept about a player: how two copies merge, which avatar icons are
 * unlocked, how bots are made up from an id, and what the progression log writes and discards. The
 * merge test works on plain data objects, while the others ask the services of a game whose saves
 * are loaded.
 */
using Brimvale.Common.Currencies;
using Brimvale.Common.Heroes;
using Brimvale.Common.Players;
using Brimvale.Common.ProgressionLog;
using Brimvale.Common.Time;
using Brimvale.Features.PlayerInfo;
using Brimvale.Features.PlayerStatistic;
using Brimvale.Features.ProgressionLog;
using Brimvale.Features.Tutorial;

namespace Brimvale.Desktop.Tests;

/// <summary>Name and icon, bots, statistics, the progression log and the lessons' flags.</summary>
public sealed class PlayerRecordTests
{
    [Fact]
    public void MergesLoseNothingToANewDevice()
    {
        var info = new PlayerInfoData { PlayerName = "Ada", EquippedAvatarIconId = "a", UnlockedAvatarIcons = ["a"] };
        // The other copy has no name and wears the default icon, so neither replaces what is here;
        // the unlocked icons of both are joined.
        info.MergeWith(new PlayerInfoData { EquippedAvatarIconId = "default", UnlockedAvatarIcons = ["b"] });
        Assert.Equal(("Ada", "a", "a b"), (info.PlayerName, info.EquippedAvatarIconId, string.Join(' ', info.UnlockedAvatarIcons)));
        var fresh = new PlayerInfoData { EquippedAvatarIconId = "default" };
        // The same merge from the new device's side: its default gives way to the icon that was
        // chosen.
        fresh.MergeWith(info);
        Assert.Equal(("Ada", "a"), (fresh.PlayerName, fresh.EquippedAvatarIconId));

        var losses = new PlayerStatisticData { LoseCountOnChapter = [new(1, 5)] };
        // For chapter 1 the larger count is kept, 5 and not the sum 7; chapter 2 is known to one
        // side only and is added.
        losses.MergeWith(new PlayerStatisticData { LoseCountOnChapter = [new(1, 2), new(2, 3)] });
        Assert.Equal([5, 3], losses.LoseCountOnChapter.Select(entry => entry.LoseCount));

        var lessons = new TutorialData { IsGearCompleted = true };
        lessons.MergeWith(new TutorialData { IsPetsCompleted = true });
        Assert.True(lessons is { IsGearCompleted: true, IsPetsCompleted: true, IsShopCompleted: false });
    }

    [Fact]
    public void AHerosIconComesWithTheHeroAndAPrizeOnlyWhenItIsGiven()
    {
        using var game = new TestGame().SavesLoaded();
        var info = game.Get<IPlayerInfoService>();
        Assert.Equal(("avatar-yasuhiro", 1, false), (info.GetEquippedAvatarIconId(), info.GetPlayerLevel(), info.PlayerCustomNameIsSet()));
        Assert.False(info.IsAvatarIconUnlocked("avatar-zoriv"));

        game.Get<IHeroesService>().UnlockHero("Zoriv");
        // The hero's icon follows from owning the hero, with no separate unlock; the prize icon
        // needs its own.
        Assert.Equal((true, false), (info.IsAvatarIconUnlocked("avatar-zoriv"), info.IsAvatarIconUnlocked("avatar-goldie")));
        info.UnlockAvatarIconId("avatar-goldie");
        Assert.True(info.IsAvatarIconUnlocked("avatar-goldie"));
    }

    [Fact]
    public void BotsHaveCleanNamesNoPrizesAndMostlyThePlainFrame()
    {
        using var game = new TestGame().SavesLoaded();
        var (bots, today) = (game.Get<IMultiplayerBotsService>(), game.Get<IDateTimeService>().ServerNow);
        var crowd = Enumerable.Range(0, 1000).Select(number => bots.GenerateBotInfo($"bot-{number}", today)).ToList();

        Assert.InRange(crowd.Count(bot => bot.CustomizationFrameDefinition!.IsDefaultEquipped), 400, 550);
        // A bot depends on its id and not on the date, so the same opponent looks the same 400
        // days later.
        Assert.Equal(crowd[7], bots.GenerateBotInfo("bot-7", today.AddDays(400)));
        // At least one character, with no white space at either end.
        Assert.All(crowd, bot => Assert.Matches(@"^\S(.*\S)?$", bot.Name));
        Assert.True(crowd.DistinctBy(bot => bot.Name).Count() > 200);
        var icons = game.Get<IPlayerInfoService>().GetAvatarIconDefinitions();
        // Sets are compared, so each of the first eleven icons must turn up somewhere in the crowd
        // and no later one may.
        Assert.Equal(icons.Take(11).ToHashSet(), crowd.Select(bot => bot.AvatarIconDefinition!).ToHashSet());
    }

    [Fact]
    public void TheProgressionLogCountsAttemptsAndKeepsOnlyItsLastWholeLines()
    {
        using var game = new TestGame().SavesLoaded();
        var (log, statistics) = (game.Get<IProgressionLogService>(), game.Get<IPlayerStatisticService>());
        var diamonds = game.Get<IDiamondsService>();
        diamonds.AddAmount(50);
        diamonds.SubtractAmount(20);
        // The loss is registered before the win is logged, so the line ends in 2 attempts.
        // RegisterWin comes last because it sets the loss count back to 0.
        statistics.RegisterLose(0);
        log.LogChapterWin(0, 4);
        statistics.RegisterWin(0);

        Assert.Matches(@"^\+50d\n-20d\nW\(0-4\) \([\d.]+%\) H1 GR0.0 GL0.0 2\n$", log.GetTestLogProgressionString());
        Assert.Equal(0, statistics.GetLoseCountOnChapter(0));

        // Each line takes 10 characters, 30,000 in all, which pushes out the earlier entries.
        // Starting with a complete line shows that the cut falls between lines.
        for (var line = 0; line < 3000; line++) diamonds.AddAmount(1_000_001);
        Assert.StartsWith("+1000001d\n", log.GetTestLogProgressionString());
        Assert.InRange(log.GetTestLogProgressionString().Length, 1, ProgressionLogRepository.MostCharacters);
    }
}
