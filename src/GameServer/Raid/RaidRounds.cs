namespace Brimvale.GameServer;

/// <summary>Which round it is, by the clock. A round is stored only once somebody has fought in it, or a tester changed it.</summary>
sealed class RaidRounds(GameServerSettings settings)
{
    const string TestPrefix = "test-";
    const int Kept = 5;

    readonly LiveTable<RaidCalendar> _calendar = new(settings, "live-raid.json", document => new RaidCalendar(document));

    /// <summary>The running round or the next; none after a tester has ended the calendar's, until that would have been over.</summary>
    public RaidRound? Current(IStoreTransaction data, long now)
    {
        if (settings.AllowsDebugCalls && data.LatestRaidRound(TestPrefix) is { } test && test.End > now) return test;
        var calendar = _calendar.Rows;
        var number = calendar.NumberAt(now);
        var planned = calendar.Round(number);
        var round = data.FindRaidRound(planned.Id) ?? planned;
        if (round.Settings.BossCount < planned.Settings.BossCount) Prolong(data, round, planned.Settings.BossCount);
        return round.End > now ? round : null;
    }

    /// <summary>The round that ended last, if anybody fought in it.</summary>
    public RaidRound? Previous(IStoreTransaction data, long now)
    {
        var (stored, number) = (data.LatestRaidRound("", endedBy: now), _calendar.Rows.NumberAt(now) - 1);
        var isOlder = number >= 0 && stored?.Id != RaidCalendar.IdOf(number) && stored?.End < _calendar.Rows.Round(number).End;
        return isOlder ? null : stored;
    }

    public void Keep(IStoreTransaction data, RaidRound round)
    {
        if (data.FindRaidRound(round.Id) != null) return;
        data.PutRaidRound(round);
        data.DeleteOldRaidRounds(Kept);
    }

    // It is as it was for everybody but those who had beaten its last level, and whose next one opens now.
    static void Prolong(IStoreTransaction data, RaidRound round, int levels)
    {
        data.OpenRaidLevel(round, round.Settings.BossCount + 1);
        round.Settings.BossCount = levels;
        data.PutRaidRound(round);
    }

    /// <summary>For testers: a round that takes the calendar's place until its end. Answers its id.</summary>
    public string Create(IStoreTransaction data, BossRaidDebugCreateRoundReq wish, long now)
    {
        if (!RaidCalendar.AreSound(wish)) throw Refusal.Invalid("A round needs a length, levels, health, tickets and intervals above 0.");
        while (data.LatestRaidRound(TestPrefix) is { } open && open.End > now) End(data, open.Id, now);
        var id = $"{TestPrefix}{data.NextNumber("raid-tests")}";
        Keep(data, new RaidRound(id, now + wish.StartInSecs, now + wish.StartInSecs + (long)wish.DurationSecs, wish)
        {
            BossId = Refusal.Require(wish.BossId ?? "", "boss's id", shortest: 0, longest: 64),
            Champion = Refusal.Require(wish.BoostedHero ?? "", "champion's id", shortest: 0, longest: 64),
        });
        return id;
    }

    /// <summary>For testers.</summary>
    public void End(IStoreTransaction data, string? id, long now)
    {
        var current = Current(data, now);
        var round = current?.Id == id ? current : data.FindRaidRound(id ?? "");
        if (round == null) throw Refusal.NotFound("There is no such round.");
        data.PutRaidRound(round with { Start = Math.Min(round.Start, now), End = Math.Min(round.End, now) });
    }
}
