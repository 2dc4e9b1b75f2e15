/*
 * Turns the state of a RaidVisit into the event data that the raid's calls answer with. Show reads
 * the visit at the moment it is called, so whatever the call changes must be done before. It puts
 * together the player's tickets, the guild's levels with their fights, and the ranking around the
 * guild. The helpers below it count on a round being there, which Show checks first.
 */
namespace Brimvale.GameServer;

/// <summary>What a player is told of the round they see. Unless there is none, everything is always there, if need be empty.</summary>
/// <param name="capacity">Of any guild.</param>
/// <param name="shift">By how much the game's clock was turned; it adds that to the round's dates itself, but not to the tickets'.</param>
sealed class RaidView(IStoreTransaction data, RaidVisit visit, int capacity, long shift)
{
    /// <summary>
    /// The first two cap how many rows a game may ask for; the third is the place told for a guild
    /// that isn't in the ranking.
    /// </summary>
    const int MostTop = 50, MostNeighbours = 10, Unranked = 1000;

    public BossRaidEventData Show(BossRaidLeaderboardNumScores? wanted)
    {
        if (visit.Round is not { } round) return new BossRaidEventData { State = State.DISABLED };
        // Pockets and Levels are worked out anew at each access, so they are taken once here.
        // Levels is never empty: the visit makes up an untouched first level for a guild that
        // hasn't fought, which is why levels[^1] and history[0] need no check.
        var (settings, pockets, levels) = (round.Settings, visit.Pockets, visit.Levels);
        return new BossRaidEventData
        {
            State = visit.State,
            RoundId = round.Id,
            BossId = round.BossId,
            BoostedHero = round.Champion,
            MaxTickets = settings.MaxTickets,
            NextFreeTicketIntervalMinutes = settings.NextFreeTicketIntervalMinutes,
            TimingData = new TimingData { StartDeltaSeconds = Date(round.Start), EndDeltaSeconds = Date(round.End) },
            BossData = new BossData { CurrentBossData = Show(levels[^1]), BossesHistory = History(levels) },
            PlayerData = new BossRaidPlayerData
            {
                AvailableTickets = pockets.Tickets,
                PurchaseTicketsQuantity = visit.SparesLeft,
                NextFreeTicketUnix = visit.NextInterval(settings.NextFreeTicketIntervalMinutes),
                NextPurchaseResetUnix = visit.NextInterval(settings.PurchasableTicketResetMinutes),
                OwedLevels = visit.OwedLevels,
            },
            LeaderboardData = Ranking(wanted ?? new(), levels[^1]),
        };
    }

    long Date(long time) => time - shift;

    /// <summary>
    /// Serves rival guilds' levels too, as the number of levels and the bosses' health are the
    /// round's and alike for all guilds.
    /// </summary>
    CurrentBossData Show(RaidLevel level) => new()
    {
        Index = level.Index,
        MaxIndex = visit.Round!.Settings.BossCount,
        HealthLeft = level.HealthLeft,
        MaxHealth = visit.Round.Settings.BossHealth,
    };

    List<BossHistoryData> History(List<RaidLevel> levels)
    {
        var fights = data.RaidFightsOfGuild(visit.Round!.Id, visit.GuildId);
        // The level still being fought is listed as well. Its Killed is 0 and has to stay 0, so it
        // is kept from being shifted like a date.
        var history = levels.ConvertAll(level =>
        {
            // Damage is summed from what counted, not from what was sent: a blow of 50 at a boss
            // with 30 left adds 30.
            var players = fights.Where(fight => fight.Level == level.Index).GroupBy(fight => fight.UserId).ToList();
            return new BossHistoryData
            {
                Index = level.Index,
                CreatedUnix = Date(level.Created),
                KilledUnix = level.Killed == 0 ? 0 : Date(level.Killed),
                DamageByPlayer = players.ToDictionary(own => own.Key, own => own.Sum(fight => (long)fight.Counted)),
                HeroesByPlayer = players.ToDictionary(
                    own => own.Key, own => new HeroListData { HeroesIds = [.. own.Select(fight => fight.Hero)] }),
            };
        });

        // Heroes who fought for another guild are as tired, and the game looks for them here.
        var elsewhere = data.RaidFightsOfPlayer(visit.Round.Id, visit.UserId).FindAll(fight => fight.GuildId != visit.GuildId);
        if (elsewhere.Count > 0)
        {
            // They go to the first level's entry, whichever level they were used at. Only the
            // heroes are added, not their damage, which belongs to the other guild.
            var heroes = history[0].HeroesByPlayer!;
            if (!heroes.TryGetValue(visit.UserId, out var own)) heroes[visit.UserId] = own = new HeroListData { HeroesIds = [] };
            own.HeroesIds!.AddRange(elsewhere.Select(fight => fight.Hero));
        }
        return history;
    }

    BossRaidLeaderboardData Ranking(BossRaidLeaderboardNumScores wanted, RaidLevel ownLevel)
    {
        var (ranked, isRanked) = (data.RaidRanking(visit.Round!), visit.IsRanked);
        // With three guilds before it, a guild is in place 4. The level serves as the position to
        // count from, so it must be one that the ranking holds, hence the check.
        var place = isRanked ? ranked.CountBefore(ownLevel) + 1 : Unranked;
        var ahead = isRanked ? ranked.Before(ownLevel, Math.Clamp(wanted.MaxAheadScores, 0, MostNeighbours)) : [];
        var behind = isRanked ? ranked.After(ownLevel, Math.Clamp(wanted.MaxBehindScores, 0, MostNeighbours)) : [];
        var top = ranked.From(1, Math.Clamp(wanted.MaxTopScores, 0, MostTop));
        // All levels to be shown are gathered first, so that their guilds are fetched with a
        // single query.
        List<RaidLevel> shown = [ownLevel, .. top, .. ahead, .. behind];
        var guilds = data.FindGuilds(shown.Select(level => level.GuildId)).ToDictionary(guild => guild.Id);
        // From place 4 with three guilds ahead, those get 1, 2 and 3, and the ones behind start at
        // 5. For an unranked guild both lists are empty, so its made-up place numbers nobody else.
        return new BossRaidLeaderboardData
        {
            Guild = Row(ownLevel, place),
            TopGuilds = Rows(1, top),
            AheadGuilds = Rows(place - ahead.Count, ahead),
            BehindGuilds = Rows(place + 1, behind),
        };

        List<BossRaidGuildData> Rows(int first, List<RaidLevel> levels) => [.. levels.Select((level, index) => Row(level, first + index))];

        BossRaidGuildData Row(RaidLevel level, int rank)
        {
            // A finished round can belong to a guild that is gone by now. Its row then has empty
            // texts instead of nulls.
            var guild = guilds.GetValueOrDefault(level.GuildId);
            return new BossRaidGuildData
            {
                GuildId = guild?.Id ?? "",
                GuildInfo = guild?.Info(capacity) ?? new GuildInfo { Name = "", Description = "", Logo = "", CountryCode = "" },
                CurrentBossData = Show(level),
                Rank = rank,
                Score = int.CreateSaturating(ScoreOf(level)),
            };
        }
    }

    /// <summary>
    /// All damage done so far: at level 3 with 1000 health per boss and 400 left, 3 * 1000 - 400 =
    /// 2600, which is two beaten bosses and 600. The product is a long, and Row caps it at the
    /// largest int instead of letting it wrap.
    /// </summary>
    long ScoreOf(RaidLevel level) => (long)level.Index * visit.Round!.Settings.BossHealth - level.HealthLeft;
}
