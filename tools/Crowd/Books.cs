/*
 * Checks what the server holds against what each player recorded while playing. Read builds the
 * books: it goes through saves and league boards for many players in parallel, through prizes and
 * guilds one after another, and hands each finding to Check, which tallies it under the text of
 * its rule. Players must have stopped playing by then, or their records would move on during the
 * comparison. A call without an answer may have counted or not, so the rules about such calls
 * accept both. AddUp and Print read the tally without the lock, after Read has returned.
 */
using BackendHttp;

namespace Brimvale.Crowd;

/// <summary>Compares what the server has with what its players were told.</summary>
sealed class Books
{
    /// <summary>
    /// Keyed by the text of the rule, so checks with the same text share one count, and Print lists
    /// them sorted. Check changes it under a lock on the dictionary itself.
    /// </summary>
    readonly SortedDictionary<string, (int Checked, List<string> Mistakes)> _rules = [];

    public bool AddUp => _rules.Values.All(rule => rule.Mistakes.Count == 0);

    public static async Task<Books> Read(IReadOnlyList<Player> players)
    {
        var books = new Books();
        await Parallel.ForEachAsync(players, async (player, _) => books.CheckSaves(player, await player.ReadSaves()));
        foreach (var player in players) books.CheckPrizes(player);
        // One member's reading serves for the whole guild. Players without a guild have nothing to
        // compare here.
        foreach (var members in players.Where(player => player.GuildId != "").GroupBy(player => player.GuildId))
            books.CheckGuild([.. members], await members.First().ReadGuild());
        await Parallel.ForEachAsync(players, async (player, _) => books.CheckScores(player, await player.ReadLeague()));
        return books;
    }

    public void Print()
    {
        foreach (var (rule, (count, mistakes)) in _rules)
        {
            Console.WriteLine($"{(mistakes.Count == 0 ? "holds " : "BROKEN")} {rule}: {count:N0} checked, {mistakes.Count:N0} wrong");
            foreach (var mistake in mistakes.Take(5)) Console.WriteLine($"         {mistake}");
        }
    }

    /// <summary>
    /// Parallel loops call this, hence the lock. The message is a FormattableString, so its text is
    /// only built for a mistake.
    /// </summary>
    public void Check(string rule, bool holds, FormattableString what)
    {
        lock (_rules)
        {
            var (count, mistakes) = _rules.GetValueOrDefault(rule, (0, []));
            if (!holds) mistakes.Add(what.ToString());
            // The tuple is a copy, so the raised count must be written back.
            _rules[rule] = (count + 1, mistakes);
        }
    }

    /// <summary>
    /// The sum must lie between what was told and that plus what got no answer. A cap lowers the
    /// bottom only: with 1200 told, 50 untold and a target of 1000, anything from 1000 to 1250
    /// holds.
    /// </summary>
    void CheckSum(string rule, string guild, IEnumerable<Player.Sum> parts, long found, long most = long.MaxValue)
    {
        var (told, untold) = (parts.Sum(part => part.Told), parts.Sum(part => part.Untold));
        Check(rule, found >= Math.Min(told, most) && found <= told + untold,
            $"{guild} has {found}, but was given {told}, and perhaps {untold} more");
    }

    void CheckSaves(Player player, List<StorageObject> found)
    {
        foreach (var (key, document) in player.Saves)
        {
            // A document that the server lacks is compared as empty text, which Save does not put
            // among the possible ones.
            Check("no save is lost", document.Possible.Contains(found.Find(stored => stored.Key == key)?.Value ?? ""),
                $"{player.Name} has another {key} than they sent last");
        }
    }

    void CheckPrizes(Player player)
    {
        foreach (var (prize, paid) in player.Prizes)
            Check("no prize is paid twice", paid <= 1, $"{player.Name} got {paid} times: {prize}");
        foreach (var prize in player.Prizes.Keys.Where(player.IsOwed))
            Check("every prize is paid", player.Prizes[prize] > 0 || player.HasLostClaims, $"{player.Name} did not get: {prize}");
    }

    void CheckGuild(List<Player> players, GuildBooks guild)
    {
        var id = players[0].GuildId;
        // Takes the largest size that any member ever saw, so a guild that was too full only for a
        // moment is found too.
        var largest = Math.Max(players.Max(player => player.LargestGuild), guild.Members.Count);
        Check("no guild is over its size", largest <= guild.Capacity, $"{id} had {largest} members, and has room for {guild.Capacity}");
        Check("everybody is in the guild they were told", guild.Members.ToHashSet().SetEquals(players.Select(player => player.Id)),
            $"{id} has {guild.Members.Count} members, but {players.Count} players believe to be in it");

        // Each player starts with the same quest keys, so the first one's tell which quests can be
        // summed for all.
        foreach (var quest in guild.Quests.Where(quest => players[0].Quests.ContainsKey(quest.QuestId!)))
        {
            CheckSum("no contribution is lost", $"{id}'s {quest.QuestId}", players.Select(player => player.Quests[quest.QuestId!]),
                quest.Progress, quest.QuestConfig!.Target);
        }
        CheckSum("no contribution is lost", $"{id}'s achievement", players.Select(player => player.Achievement), guild.Achievement);

        // ToDictionary throws on a repeated key; words begin with the sender's number, so two
        // players' messages cannot clash.
        var said = players.SelectMany(player => player.Messages).ToDictionary();
        // Nothing twice, nothing that nobody sent, and each confirmed message present. The last is
        // only asked while the page is not full, as a full one may leave some out.
        Check("every message is there once",
            guild.Messages.Distinct().Count() == guild.Messages.Count && guild.Messages.All(said.ContainsKey)
            && (guild.Messages.Count == GuildBooks.MostMessages || said.All(one => !one.Value || guild.Messages.Contains(one.Key))),
            $"{id} has {guild.Messages.Count} messages of {said.Count}");

        CheckRaid(id, [.. players.SelectMany(player => player.Reports.Select(report => (player.Id, report)))], guild.Raid);
    }

    // Nothing spills over from a boss that is dead to the next.
    void CheckRaid(string guild, List<(string Player, Player.Report Report)> reports, BossData raid)
    {
        foreach (var level in raid.BossesHistory!)
        {
            var fights = level.HeroesByPlayer!.SelectMany(own => own.Value.HeroesIds!.Select(hero => (own.Key, hero))).ToList();
            var sent = reports.FindAll(fight => fight.Report.Level == level.Index);
            Check("every fight counts once",
                fights.Distinct().Count() == fights.Count && fights.All(fight => sent.Exists(one => (one.Player, one.Report.Hero) == fight))
                && sent.All(one => !one.Report.IsTold || fights.Contains((one.Player, one.Report.Hero))),
                $"{guild}'s boss {level.Index} saw {fights.Count} fights of {sent.Count}");

            // Counts reports without an answer too if the server lists their fight. The cast keeps
            // the sum out of int's range.
            var counted = sent.Where(one => fights.Contains((one.Player, one.Report.Hero))).Sum(one => (long)one.Report.Damage);
            var current = raid.CurrentBossData!;
            // An earlier boss counts as dead, so it has lost its full health. With 1000 health and
            // reports of 1150, the loss must be exactly 1000.
            var lost = level.Index == current.Index ? current.MaxHealth - current.HealthLeft : current.MaxHealth;
            Check("a boss has lost what the reports add up to",
                lost == Math.Min(counted, current.MaxHealth) && lost == level.DamageByPlayer!.Values.Sum(),
                $"{guild}'s boss {level.Index} has lost {lost}, and the reports say {counted}");
        }
    }

    void CheckScores(Player player, LeaderboardData board)
    {
        var score = board.Player?.Points ?? 0;
        // Untold is the last score sent. If 40 was confirmed and 55 got no answer, either may
        // stand.
        Check("no score is lost", score == player.League.Told || score == player.League.Untold,
            $"{player.Name} has {score} in the league, and was told {player.League.Told}");
        var top = board.TopPlayers!;
        // Compares each row with the next, so equal points still need ranks that rise by one. A
        // board of one row or none passes.
        Check("rankings are in order", top.Zip(top.Skip(1)).All(pair =>
                pair.First.Points >= pair.Second.Points && pair.First.PositionInRanking + 1 == pair.Second.PositionInRanking),
            $"{player.Name} sees a ranking out of order");
    }
}

/// <summary>What a member can read of the guild.</summary>
sealed record GuildBooks(
    int Capacity, List<string> Members, List<TolvatGuildQuestData> Quests, long Achievement, List<string> Messages, BossData Raid)
{
    /// <summary>As many as one page has.</summary>
    public const int MostMessages = 100;
}
