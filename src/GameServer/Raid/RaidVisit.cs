namespace Brimvale.GameServer;

/// <summary>One player's call to the raid, in one transaction: the round they see, and what they may do in it.</summary>
sealed class RaidVisit
{
    const int DaySeconds = 86_400, RepeatSeconds = 3600;

    readonly IStoreTransaction _data;
    readonly RaidRounds _rounds;

    public RaidVisit(IStoreTransaction data, RaidRounds rounds, string userId, long now)
    {
        (_data, _rounds, UserId, Now) = (data, rounds, userId, now);
        GuildId = HomeId = data.FindGuildPlayer(userId).Player?.GuildId ?? "";
        FindRound();
    }

    public string UserId { get; }
    public long Now { get; }

    /// <summary>The guild that the player is in.</summary>
    public string HomeId { get; }

    /// <summary>The guild whose boss they see: in a finished round the one that pays them.</summary>
    public string GuildId { get; private set; }

    public RaidRound? Round { get; private set; }
    public State State { get; private set; }

    /// <summary>The guild's levels in the round, of which the last is the one to fight.</summary>
    public List<RaidLevel> Levels => _data.RaidLevelsOf(Round!.Id, GuildId) is { Count: > 0 } levels ? levels
        : [new RaidLevel(Round.Id, GuildId, 1, Round.Settings.BossHealth, Round.Start, 0, Round.Start)];

    /// <summary>Whether their guild has fought in the round, and still exists.</summary>
    public bool IsRanked => _data.RaidLevelsOf(Round!.Id, GuildId).Count > 0 && _data.FindGuild(GuildId) != null;

    /// <summary>The player's tickets with those that have come free by now.</summary>
    public RaidPlayer Pockets
    {
        get
        {
            var (settings, until) = (Round!.Settings, Math.Clamp(Now, Round.Start, Round.End));
            var kept = _data.FindRaidPlayer(Round.Id, UserId)
                ?? new RaidPlayer(Round.Id, UserId, settings.StartTickets, Round.Start, 0, 0, HasResult: false);
            var minutes = settings.NextFreeTicketIntervalMinutes;
            var free = IntervalAt(until, minutes) - IntervalAt(kept.CountedUntil, minutes);
            var spares = IntervalAt(until, settings.PurchasableTicketResetMinutes);
            return kept with
            {
                Tickets = (int)Math.Min(settings.MaxTickets, kept.Tickets + Math.Max(0, free)),
                CountedUntil = Math.Max(until, kept.CountedUntil),
                SparesTaken = spares > kept.SpareInterval ? 0 : kept.SparesTaken,
                SpareInterval = Math.Max(spares, kept.SpareInterval),
            };
        }
    }

    /// <summary>Those beaten by the guild that pays the player.</summary>
    public int OwedLevels => BestGuildIn(Round!) is { } guild ? BeatenLevels(Round!, guild) : 0;

    public int SparesLeft => Math.Max(0, Round!.Settings.MaxPurchasesWithinInterval - Pockets.SparesTaken);

    /// <summary>The end of the running interval, which counts from the round's start.</summary>
    public long NextInterval(int minutes)
    {
        var running = IntervalAt(Math.Clamp(Now, Round!.Start, Round.End), minutes);
        return Round.Start + (running + 1) * minutes * 60;
    }

    /// <summary>Looks at the last round again, whether or not the player has closed it; false if their guild never fought in it.</summary>
    public bool GoBack()
    {
        (Round, State, GuildId) = (_rounds.Previous(_data, Now), State.FINISHED, HomeId);
        return Round != null && HomeId != "" && _data.RaidFightsOfGuild(Round.Id, HomeId).Count > 0;
    }

    public void Close()
    {
        if (State != State.FINISHED) return;
        _data.PutRaidPlayer(Pockets with { HasResult = false });
        FindRound();
    }

    public bool TakeSpare()
    {
        if (State != State.ONGOING || SparesLeft == 0) return false;
        var pockets = Pockets;
        if (pockets.Tickets >= Round!.Settings.MaxTickets) return false;
        _data.PutRaidPlayer(pockets with
        {
            Tickets = Math.Min(Round.Settings.MaxTickets, pockets.Tickets + Round.Settings.PurchaseTicketsQuantity),
            SparesTaken = pockets.SparesTaken + 1,
        });
        return true;
    }

    public void ForgetSpares()
    {
        if (Round != null) _data.PutRaidPlayer(Pockets with { SparesTaken = 0 });
    }

    /// <summary>All or nothing: a refused fight costs neither ticket nor hero.</summary>
    public FightCompletedStatus Fight(BossRaidFightCompletedReq report)
    {
        var (level, damage, hero, key) = (report.BossIndex, report.Damage, report.HeroId, GuildVisit.CleanKey(report.FightKey) ?? "");
        if (damage < 1 || hero is not { Length: > 0 and <= 64 } || hero.Any(char.IsControl)) return FightCompletedStatus.INVALID_REQUEST;

        List<RaidFight> fights = Round == null ? [] : _data.RaidFightsOfPlayer(Round.Id, UserId);

        // The game sends a report again whose answer was lost, if need be after the raid.
        var isKnown = key == "" ? fights.Exists(fight => IsSame(fight, report)) : _data.HasRaidFight(UserId, key);
        if (isKnown) return FightCompletedStatus.SUCCESS;
        if (State != State.ONGOING || (report.RoundId ?? Round!.Id) != Round!.Id) return FightCompletedStatus.NO_EVENT;
        var boss = Levels[^1];
        if (boss.HealthLeft == 0) return FightCompletedStatus.NO_BOSS;
        if (level != boss.Index)
            return level >= 1 && level < boss.Index ? FightCompletedStatus.BOSS_ALREADY_DEAD : FightCompletedStatus.INVALID_PROGRESS;
        var isTired = hero == Round!.Champion
            ? fights.Exists(fight => fight.Hero == hero && fight.Time / DaySeconds == Now / DaySeconds)
            : fights.Exists(fight => fight.Hero == hero);
        if (isTired) return FightCompletedStatus.INVALID_REQUEST;
        var pockets = Pockets;
        if (pockets.Tickets < 1) return FightCompletedStatus.NO_TICKETS;

        _rounds.Keep(_data, Round);
        _data.PutRaidPlayer(pockets with { Tickets = pockets.Tickets - 1, HasResult = true });
        var counted = Math.Min(damage, boss.HealthLeft);
        _data.AddRaidFight(new RaidFight(Round.Id, UserId, fights.Count + 1, GuildId, level, hero, damage, counted, Now, key));
        Wound(boss, counted);
        return FightCompletedStatus.SUCCESS;
    }

    // Older games send no key. Only the champion may have done the same twice.
    bool IsSame(RaidFight fight, BossRaidFightCompletedReq report) =>
        (fight.Level, fight.Hero, fight.Sent) == (report.BossIndex, report.HeroId, report.Damage)
        && (fight.Hero != Round!.Champion || Now - fight.Time < RepeatSeconds);

    // Nothing spills over to the next level.
    void Wound(RaidLevel boss, int damage)
    {
        var isKilled = damage == boss.HealthLeft;
        // The game takes a boss that died in the second of its birth for a living one.
        var killed = isKilled ? Math.Max(Now, boss.Created + 1) : 0;
        _data.PutRaidLevel(boss with { HealthLeft = boss.HealthLeft - damage, Killed = killed, Hit = Now });
        if (isKilled && boss.Index < Round!.Settings.BossCount)
            _data.PutRaidLevel(new RaidLevel(Round.Id, GuildId, boss.Index + 1, Round.Settings.BossHealth, killed, 0, Now));
    }

    void FindRound()
    {
        (Round, State, GuildId) = (null, State.DISABLED, HomeId);
        if (_data.RaidRoundToClose(UserId, Now) is { } finished)
        {
            (Round, State, GuildId) = (finished, State.FINISHED, BestGuildIn(finished)!);
            return;
        }
        if (HomeId == "") return;
        Round = _rounds.Current(_data, Now);
        if (Round != null) State = Now >= Round.Start ? State.ONGOING : State.PREVIEW;
    }

    /// <summary>
    /// Of the guilds that the player fought for, the one that has beaten most levels. Of equals one that still exists, since only that is
    /// ranked, and then the last. None for who hasn't fought.
    /// </summary>
    string? BestGuildIn(RaidRound round)
    {
        var guilds = _data.RaidFightsOfPlayer(round.Id, UserId).Select(fight => fight.GuildId).Reverse().Distinct().ToList();
        return guilds is [var only] ? only : guilds.MaxBy(id => (BeatenLevels(round, id), _data.FindGuild(id) != null));
    }

    int BeatenLevels(RaidRound round, string guildId) => _data.RaidLevelsOf(round.Id, guildId).Count(level => level.Killed > 0);

    long IntervalAt(long time, int minutes) => (time - Round!.Start) / (minutes * 60L);
}
