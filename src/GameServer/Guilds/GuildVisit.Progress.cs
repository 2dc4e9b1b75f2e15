namespace Brimvale.GameServer;

// What members do together: experience, the jar, the week's quests and the achievements.
sealed partial class GuildVisit
{
    /// <summary>The key of the letter's text.</summary>
    const string ShareMessage = "mail.share.text";

    const int DaysOfGains = 7;
    const int ClaimKeysKept = 50;

    /// <summary>By number, not by date: one look with a wrong clock would delete what members have done and taken this week.</summary>
    const int WeeksKept = 10;

    const int DeedKeysKept = 30;
    const int LongestClaimKey = 40;

    /// <summary>
    /// Whether the caller gets what he claims. A claim that was granted before is granted again, because its answer must have been lost;
    /// from another device the same claim has another key.
    /// </summary>
    /// <param name="take">Marks it as taken.</param>
    public bool Grant(string? claimKey, bool isOwed, Action take)
    {
        var hasKey = CleanKey(claimKey) != null;
        if (hasKey && Me.ClaimKeys.Contains(claimKey!)) return true;
        if (!isOwed) return false;
        take();
        if (hasKey) Me.ClaimKeys = [.. Me.ClaimKeys.TakeLast(ClaimKeysKept - 1), claimKey!];
        return true;
    }

    /// <summary>Whether the deed was counted before: the game sends it again until it hears so.</summary>
    public bool HasCounted(string? deedKey) => deedKey != null && Me.DeedKeys.Contains(deedKey);

    public void NoteDeed(string? deedKey)
    {
        if (CleanKey(deedKey) != null) Me.DeedKeys = [.. Me.DeedKeys.TakeLast(DeedKeysKept - 1), deedKey!];
    }

    /// <summary>None where a game has sent none, or something that is no key.</summary>
    public static string? CleanKey(string? claimKey) => claimKey is { Length: > 0 and <= LongestClaimKey } ? claimKey : null;

    /// <param name="earner">Empty for what the guild earned together.</param>
    public void Earn(StoredGuild guild, string earner, long experience)
    {
        if (experience <= 0) return;
        guild.Experience += experience;
        guild.Gains = [.. guild.Gains.Where(gain => now - gain.Time < DaysOfGains * DaySeconds), new GuildGain(now, earner, experience)];
    }

    /// <summary>The guild's jar, looked after for today: a full one is replaced, another follows the number of members.</summary>
    public GuildJar JarOf(StoredGuild guild)
    {
        var jar = guild.Jar;

        // A later day is that of a clock which was ahead.
        if (jar.Day > Day) jar.Day = Day;
        if (jar.Day == Day) return jar;
        if (jar.IsFull()) return guild.Jar = NewJar(guild);
        (jar.Day, jar.Target) = (Day, Math.Max(JarTurnsFor(guild), jar.Turns.Count + 1));
        return jar;
    }

    /// <summary>A full jar waits for each member until they open it; those that are filled meanwhile are counted.</summary>
    public void TurnJar(StoredGuild guild, GuildPlayer turner, string? claimKey = null)
    {
        var jar = JarOf(guild);
        jar.Turns.Add(new GuildJarTurn(turner.UserId, now));
        (turner.LastTurn, turner.LastTurnKey) = (now, CleanKey(claimKey));
        if (!jar.IsFull()) return;
        foreach (var member in MembersOf(guild).Where(member => member.LastJarDay < Day))
        {
            member.LastJarDay = Day;
            if (member.WaitingJar == null) member.WaitingJar = jar;
            else member.MissedJars++;
        }
    }

    /// <summary>The game pays the waiting jar; one letter brings what those after it hold.</summary>
    public void OpenJar()
    {
        SendTokens(Me, Me.MissedJars * Limits.JarTokens);
        (Me.WaitingJar, Me.MissedJars) = (null, 0);
    }

    /// <summary>None for a run that the calendar doesn't list.</summary>
    public CalendarRun? FindWeek(string? instanceId) => weeks.Find(week => week.InstanceId == instanceId);

    /// <summary>The guild's quests of a running week. The first to ask sets them.</summary>
    public List<GuildQuest> QuestsOf(StoredGuild guild, CalendarRun week)
    {
        if (!guild.Weeks.TryGetValue(week.InstanceId, out var quests))
        {
            guild.Weeks = guild.Weeks.TakeLast(WeeksKept - 1).ToDictionary();
            guild.Weeks[week.InstanceId] = quests = ChooseQuests(guild, week);
        }
        foreach (var quest in quests.Where(quest => !quest.IsReached))
        {
            // Only down: newcomers help, and make nothing harder.
            quest.Target = Math.Min(quest.Target, TargetFor(guild, quest.Rules));
            ReachIfDone(guild, week.InstanceId, quest);
        }
        return quests;
    }

    public void AddToQuest(StoredGuild guild, CalendarRun week, GuildQuest quest, long amount)
    {
        if (quest.IsReached) return;
        quest.Progress += Math.Min(amount, quest.Target - quest.Progress);
        ReachIfDone(guild, week.InstanceId, quest);
    }

    /// <summary>What the account has been owed in that week, taken or not, by quest.</summary>
    public Dictionary<string, OwedQuest> OwedOf(GuildPlayer player, string instanceId)
    {
        if (player.Quests.TryGetValue(instanceId, out var owed)) return owed;
        player.Quests = player.Quests.TakeLast(WeeksKept - 1).ToDictionary();
        return player.Quests[instanceId] = [];
    }

    /// <summary>Takes what a reached quest brings. The experience goes only to the guild that reached it.</summary>
    public void TakeQuest(string instanceId, string questId)
    {
        var owed = OwedOf(Me, instanceId);
        if (HomeIf(owed[questId].GuildId) is { } guild) Earn(guild, userId, owed[questId].Xp);
        owed[questId] = owed[questId] with { IsTaken = true };
    }

    /// <summary>The experience that each member's claim brings a guild of this size.</summary>
    public long XpOf(StoredGuild guild, GuildQuestRules rules) =>
        Math.Max(1, Round(rules.XpReward * Limits.SizeFor(HeadsOf(guild)).XpPercent / 100));

    public GuildAward AwardOf(StoredGuild guild, string achievementId) =>
        guild.Awards.TryGetValue(achievementId, out var award) ? award : guild.Awards[achievementId] = new GuildAward();

    /// <summary>Each tier's experience goes to the guild as soon as it is reached.</summary>
    public void AddToAward(StoredGuild guild, string achievementId, long amount)
    {
        var (award, rules) = (AwardOf(guild, achievementId), tables.Achievements[achievementId]);
        award.Progress += amount;
        while (award.Reached.Count < rules.Thresholds.Count && award.Progress >= rules.Thresholds[award.Reached.Count])
        {
            Earn(guild, "", rules.XpRewards[award.Reached.Count]);
            award.Reached.Add(now);
        }
    }

    /// <summary>
    /// Whoever goes, in whatever way, takes along what was theirs to claim: a full jar, and the tiers that were reached in their time. It
    /// comes by letter, and is theirs no more if they come back.
    /// </summary>
    void SendShare(StoredGuild guild, GuildPlayer player)
    {
        var tokens = player.WaitingJar == null ? 0 : (1 + player.MissedJars) * Limits.JarTokens;
        foreach (var (id, award) in guild.Awards)
        {
            var coins = tables.Achievements.GetValueOrDefault(id)?.CoinRewards ?? [];
            foreach (var (tier, reached) in award.Reached.Take(coins.Count).Index())
            {
                if (!player.IsOwedTier(id, tier, reached)) continue;
                player.TakeTier(id, tier);
                tokens += coins[tier];
            }
        }
        SendTokens(player, tokens);
    }

    void SendTokens(GuildPlayer player, long tokens)
    {
        // Older servers let those in who were being deleted.
        if (tokens == 0 || !data.HasAccount(player.UserId)) return;
        GiftRules.Send(data, new StoredGift(Guid.NewGuid().ToString(), player.UserId, ShareMessage,
            new() { [GiftRules.GuildTokens] = int.CreateSaturating(tokens) }, clock));
    }

    static long Round(decimal number) => (long)Math.Round(number, MidpointRounding.AwayFromZero);

    GuildJar NewJar(StoredGuild guild) =>
        new() { Id = data.NextNumber("guild-jars"), Day = Day, Target = JarTurnsFor(guild) };

    int JarTurnsFor(StoredGuild guild) => Limits.SizeFor(HeadsOf(guild)).JarTurns;

    List<GuildQuest> ChooseQuests(StoredGuild guild, CalendarRun week)
    {
        var awake = MembersOf(guild).FindAll(IsAwake);
        var turn = Limits.QuestWeeks[(int)(week.Number % Limits.QuestWeeks.Count)];
        return
        [
            .. turn.Where(id => tables.Quests.TryGetValue(id, out var rules) && awake.Exists(member => Suits(rules, member)))
                .Take(Limits.QuestsAWeek).Append(Limits.BonusQuest).Distinct().Where(tables.Quests.ContainsKey)
                .Select(id => new GuildQuest { Id = id, Rules = tables.Quests[id], Target = TargetFor(guild, tables.Quests[id]) }),
        ];
    }

    static bool Suits(GuildQuestRules rules, GuildPlayer member) => member.Level >= rules.FromLevel && member.Level <= rules.ToLevel;

    long TargetFor(StoredGuild guild, GuildQuestRules rules)
    {
        var heads = MembersOf(guild).Count(member => IsAwake(member) && Suits(rules, member));
        var exact = rules.Target * Limits.SizeFor(heads).TargetPercent / 100;
        var step = 1m;
        while (exact / step >= 100) step *= 10;
        return Math.Max(1, Round(exact / step) * (long)step);
    }

    void ReachIfDone(StoredGuild guild, string instanceId, GuildQuest quest)
    {
        if (quest.Progress < quest.Target) return;
        quest.IsReached = true;
        var xp = XpOf(guild, quest.Rules);
        foreach (var member in MembersOf(guild)) Owe(guild, member, instanceId, quest, xp);
    }

    // Who joins late shares the tokens, but brings the guild no experience.
    void OweReachedQuests(StoredGuild guild, GuildPlayer player)
    {
        foreach (var week in weeks.Where(week => week.StateAt(now) == FeatureState.RUNNING))
        {
            foreach (var quest in guild.Weeks.GetValueOrDefault(week.InstanceId, []).Where(quest => quest.IsReached))
                Owe(guild, player, week.InstanceId, quest, xp: 0);
        }
    }

    // Once a week for an account, whatever guilds it goes through.
    void Owe(StoredGuild guild, GuildPlayer player, string instanceId, GuildQuest quest, long xp) =>
        OwedOf(player, instanceId).TryAdd(quest.Id, new OwedQuest(guild.Id, quest.Target, quest.Rules.CoinReward, xp));
}
