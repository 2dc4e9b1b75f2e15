/*
 * Loads the designers' tables for guilds and refuses those that the guild code couldn't work with.
 * Each LiveTable gets a file and a reader; the reader turns the JSON into rows, or throws
 * DocumentReading.Wrong at the first row that breaks a rule. GuildVisit relies on these checks
 * when it indexes tiers, sizes and quest weeks without checking again. The limits are checked
 * against the quests, so reading the one table may read the other.
 */
using Newtonsoft.Json.Linq;

namespace Brimvale.GameServer;

/// <summary>What designers have written for guilds. The quests and achievements are the game's own tables, read for their rules.</summary>
sealed class GuildTables
{
    readonly BadWordFile _badWords;
    readonly LiveTable<Dictionary<string, GuildQuestRules>> _quests;
    readonly LiveTable<Dictionary<string, GuildAchievementRules>> _achievements;
    readonly LiveTable<GuildLimits> _limits;

    public GuildTables(GameServerSettings settings)
    {
        var content = settings.ContentFolder ?? "";
        _badWords = new(settings);
        _quests = new(settings, Path.Combine(content, "data/guild/guild-quests.json"), ReadQuests);
        _achievements = new(settings, Path.Combine(content, "data/guild/guild-achievements.json"), ReadAchievements);
        // Unlike the other two readers, ReadLimits is no static method: it asks Quests of this
        // object, and so needs _quests to be set by the time it runs.
        _limits = new(settings, "live-guilds.json", ReadLimits);
    }

    public GuildLimits Limits => _limits.Rows;

    /// <summary>By the quest's id, which is the name of its trigger.</summary>
    public IReadOnlyDictionary<string, GuildQuestRules> Quests => _quests.Rows;

    /// <summary>By id, in the order of the file.</summary>
    public IReadOnlyDictionary<string, GuildAchievementRules> Achievements => _achievements.Rows;

    public BadWordList BadWords => _badWords.Read();

    static Dictionary<string, GuildQuestRules> ReadQuests(JObject document)
    {
        Dictionary<string, GuildQuestRules> quests = [];
        foreach (var row in document.Records("_entries"))
        {
            var rules = Read<GuildQuestRules>(row.Record("Rules"));
            // Rewards may be 0, but a target must be at least 1, or a quest would be reached
            // without any progress.
            if (rules.Target < 1 || rules.XpReward < 0 || rules.CoinReward < 0) throw DocumentReading.Wrong(row, "Rules", "a quest's");
            if (!quests.TryAdd(row.Word("TriggerType"), rules)) throw DocumentReading.Wrong(row, "TriggerType", "there once");
        }
        return quests;
    }

    static Dictionary<string, GuildAchievementRules> ReadAchievements(JObject document)
    {
        Dictionary<string, GuildAchievementRules> achievements = [];
        foreach (var row in document.Records("_achievements"))
        {
            var rules = Read<GuildAchievementRules>(row.Record("Rules"));
            var tiers = rules.Thresholds;
            // Each neighbouring pair must rise, so 10, 50, 50 is refused at its second pair.
            // AddToAward climbs the tiers one by one and stops at the first that is not reached,
            // which needs them in order.
            if (tiers.Count == 0 || tiers[0] < 1 || tiers.Zip(tiers.Skip(1)).Any(pair => pair.First >= pair.Second))
                throw DocumentReading.Wrong(row, "Rules", "with thresholds that rise");
            // The lists belong together by index: tier 2 has the third threshold and the third of
            // each reward. AddToAward would run past the end of a shorter XpRewards.
            if (rules.XpRewards.Count != tiers.Count || rules.CoinRewards.Count != tiers.Count)
                throw DocumentReading.Wrong(row, "Rules", "with three lists of one length");
            if (!achievements.TryAdd(row.Word("AchievementId"), rules)) throw DocumentReading.Wrong(row, "AchievementId", "there once");
        }
        return achievements;
    }

    static T Read<T>(JObject record) where T : class => ApiJson.Read<T>(record.ToString())!;

    GuildLimits ReadLimits(JObject document)
    {
        var limits = Read<GuildLimits>(document);
        if (limits.Constants.MaxMembers < 1) throw DocumentReading.Wrong(document, "constants", "with room for a member");
        // SizeFor clamps to 1 up to MaxMembers and takes for granted that it finds a row. With
        // room for 30 members, a gap at 17 would stay hidden until some guild had 17 heads.
        for (var heads = 1; heads <= limits.Constants.MaxMembers; heads++)
        {
            if (!limits.Sizes.Exists(size => size.Heads == heads && size is { TargetPercent: > 0, XpPercent: > 0, JarTurns: > 0 }))
                throw DocumentReading.Wrong(document, "Sizes", $"complete; {heads} is missing");
        }
        // ChooseQuests takes the week's number modulo this count, so an empty list would divide by
        // zero.
        if (limits.QuestWeeks.Count == 0) throw DocumentReading.Wrong(document, "QuestWeeks", "a list of lists");
        var unknown = limits.QuestWeeks.SelectMany(week => week).Append(limits.BonusQuest).FirstOrDefault(id => !IsQuest(id));
        if (unknown != null) throw DocumentReading.Wrong(document, "QuestWeeks", $"of known quests, unlike '{unknown}'");
        return limits;
    }

    /// <summary>
    /// While the quest table can't be read, any id passes. ChooseQuests looks each id up again and
    /// leaves out those that the table lacks.
    /// </summary>
    bool IsQuest(string id)
    {
        try
        {
            return Quests.ContainsKey(id);
        }
        catch (ApiResponseException)
        {
            // Guilds can do without quests, so a missing table is no mistake of this one.
            return true;
        }
    }
}
