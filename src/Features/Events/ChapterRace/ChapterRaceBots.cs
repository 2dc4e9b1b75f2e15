using Brimvale.Common.LiveEvents;

namespace Brimvale.Features.Events.ChapterRace;

/// <summary>Makes the rivals, and moves them by the time that has passed since they were last looked at.</summary>
public sealed class ChapterRaceBots(ChapterRaceBotsConfig config, IRandom random)
{
    const int CeilingJitter = 2;

    /// <summary>Whoever joins late meets rivals who have been running since the start.</summary>
    public List<ChapterRacePlayerData> Create(ChapterRaceData race, int count, DateTime now)
    {
        List<ChapterRacePlayerData> bots = [];
        while (bots.Count < count)
        {
            var type = random.Pick(Enum.GetValues<BotType>());
            bots.Add(new ChapterRacePlayerData
            {
                PlayerId = new Guid([.. Enumerable.Range(0, 16).Select(_ => (byte)random.Next(256))]).ToString(),
                BotType = type,
                NewPurpleStarsAmount = DrawStars(race, config.GetBotConfig(type), race.StartTime, now),
                LastUpdateTime = now.AddSeconds(bots.Count + 1),
            });
        }

        return bots;
    }

    /// <summary>Once the race is over, they move up to its end.</summary>
    public void Move(ChapterRaceData race, ChapterRacePlayerInfo player, DateTime now, bool isOngoing)
    {
        var (segment, until, stars) = (SegmentOf(race), isOngoing ? now : race.EndTime, player.NewProgression);
        var invitesChase = isOngoing && player.Rank == 1 && !race.Players.Exists(runner => runner.IsChasing)
            && Days(race, race.StartTime, now) * segment.NumObjectiveExceptedPerDay <= stars;
        var jitter = new SeededRandom((int)(race.StartTime.Ticks % int.MaxValue)).Range(-CeilingJitter, CeilingJitter + 1);
        var ceiling = Math.Max(0, segment.MaxObjectiveCompletedByBots + jitter);

        // Their stamps lie a second apart, which settles ties.
        foreach (var (index, bot) in race.Players.Where(runner => !runner.IsLocalPlayer).Index())
        {
            var before = bot.GetProgression();
            if (invitesChase && ShouldChase(bot, stars)) bot.IsChasing = true;
            var pace = race.RaceEntered ? ChoosePace(bot, stars) : config.GetBotConfig(BotType.VERY_EASY);
            bot.NewPurpleStarsAmount = Math.Clamp(bot.NewPurpleStarsAmount + DrawStars(race, pace, bot.LastUpdateTime, until), 0, ceiling);
            bot.LastUpdateTime = until.AddSeconds(index);
            if (bot.GetProgression() > before) bot.LastStarCollectedTime = bot.LastUpdateTime;
        }
    }

    static float Days(ChapterRaceData race, DateTime from, DateTime to) =>
        (float)Math.Max(0, Math.Min((to - from).TotalDays, (race.EndTime - race.StartTime).TotalDays));

    ChapterProgression SegmentOf(ChapterRaceData race) => config.GetPlayerSegment(race.TopCompletedChapterOnEventStart);

    float DrawStars(ChapterRaceData race, BotConfig pace, DateTime from, DateTime to) =>
        Days(race, from, to) * random.Range(pace.MinCompletion, pace.MaxCompletion) * SegmentOf(race).NumObjectiveExceptedPerDay;

    bool ShouldChase(ChapterRacePlayerData bot, int playerStars) => bot.BotType == BotType.VERY_HARD
        && playerStars - bot.GetProgression() >= config.NumObjectiveDifferenceForChasing && random.Value() >= config.ProbabilityToChase;

    // Whoever is ahead of the player waits a little, and a chaser who has caught up gives up the chase.
    BotConfig ChoosePace(ChapterRacePlayerData bot, int playerStars)
    {
        if (!bot.IsChasing) return config.GetBotConfig(bot.GetProgression() > playerStars ? BotType.VERY_EASY : bot.BotType);

        bot.IsChasing = bot.GetProgression() < playerStars;
        return bot.IsChasing ? config.ChaserConfig : config.GetBotConfig(bot.BotType);
    }
}
