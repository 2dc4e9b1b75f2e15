/*
 * Answers which stage, boss, lines and strength a guild raid has for a boss index and a level.
 * OnLoaded rejects empty lists once, and the lookups lean on that, as they index without testing
 * again. Boss indexes wrap round the list, and within a boss BossLevels.Reached picks the entry
 * for the level, a helper that the visual config shares. Construct must have handed over the
 * random source before a stage or a dialogue line is drawn.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.Guild;
using Brimvale.Common.Localization;
using Brimvale.Common.Stages;
using Brimvale.Common.Units;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Guilds;

/// <summary>The raid's stages, bosses and words, and how strong a boss is at each level.</summary>
public sealed class GuildBossRaidCoreConfigData : Definition, IGuildBossRaidCoreConfig
{
    List<StageInfo> _stageInfo = [];
    List<SerializableMetaStatModifier> _boostedHeroModifiers = [];
    List<BossCoreConfig> _bossConfigs = [];
    CoreBossDialogs _bossDialogs = new();

    // Factors for level 1, 2 and so on; the last holds for all later levels.
    string _bossLevelDifficultyHP = "1";
    string _bossLevelDifficultyATK = "1";

    // After the tables, each level has so many times the one before, up to this many levels.
    int _levelCount;
    float _bossLevelGrowthHP = 1;
    float _bossLevelGrowthATK = 1;

    int _minWavesDifficulty = 3;
    int _maxWavesDifficulty = 25;
    Lazy<IRandom> _random;

    public int MinWavesDifficulty => _minWavesDifficulty;
    public int MaxWavesDifficulty => _maxWavesDifficulty;

    public IChapterDefinition GetChapterDefinition(int bossIndex) => GetBossConfig(bossIndex)._chapterDefinition;
    /// <summary>
    /// Drawn anew at each call, so a caller that needs one stage for a whole fight must keep it.
    /// Range has to leave out its upper bound, or the index could pass the end.
    /// </summary>
    public StageInfo GetRandomStageInfo() => _stageInfo[_random.Value.Range(0, _stageInfo.Count)];
    public IReadOnlyList<SerializableMetaStatModifier> GetBoostedHeroModifiers() => _boostedHeroModifiers;
    public IReadOnlyList<IBossUpgradeDefinition> GetBossUpgradeDefinitions(int bossIndex) =>
        GetBossConfig(bossIndex)._bossUpgradeDefinitions;

    public UnitDefinition GetBossDefinition(int bossIndex, int difficultyIndex) =>
        BossLevels.Reached(GetBossConfig(bossIndex)._bossUpgradeDefinitions, upgrade => upgrade.MinChapter, difficultyIndex).BossDefinition;

    public IBossDialogs GetDialogs() => _bossDialogs;
    public List<BigFloat> GetBossLevelDifficultyHP() => ReadFactors(_bossLevelDifficultyHP, _bossLevelGrowthHP);
    public List<BigFloat> GetBossLevelDifficultyATK() => ReadFactors(_bossLevelDifficultyATK, _bossLevelGrowthATK);

    protected override void OnLoaded()
    {
        // An empty list of bosses would make the remainder in GetBossConfig divide by zero, a boss
        // without upgrades would break BossLevels.Reached, and an empty table of factors would
        // leave the stats provider nothing to clamp to.
        if (_stageInfo.Count == 0 || _bossConfigs.Count == 0 || _bossConfigs.Exists(boss => boss._bossUpgradeDefinitions.Count == 0)
            || GetBossLevelDifficultyHP().Count == 0 || GetBossLevelDifficultyATK().Count == 0)
            throw new InvalidDataException("A raid needs a stage, a boss with a look, and factors for his health and attack.");
    }

    /// <summary>
    /// Parses the table, then multiplies the last factor by the growth until there are _levelCount
    /// of them. "1, 2" with growth 1.5 and 4 levels gives 1, 2, 3, 4.5. A table longer than
    /// _levelCount is kept whole, and an empty one stays empty, which OnLoaded rejects.
    /// </summary>
    List<BigFloat> ReadFactors(string table, float growth)
    {
        List<BigFloat> factors =
            [.. table.Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries).Select(BigFloat.Parse)];
        while (factors.Count > 0 && factors.Count < _levelCount) factors.Add(factors[^1] * growth);
        return factors;
    }

    void Construct(Lazy<IRandom> random) => _random = _bossDialogs.Random = random;

    /// <summary>
    /// Bosses take turns: with 3 of them, index 4 gives 4 % 3 = 1, the second. The index must not
    /// be negative, as the remainder would be too.
    /// </summary>
    BossCoreConfig GetBossConfig(int bossIndex) => _bossConfigs[bossIndex % _bossConfigs.Count];

    public sealed class BossCoreConfig
    {
        internal IChapterDefinition _chapterDefinition;
        internal List<BossUpgradeDefinition> _bossUpgradeDefinitions = [];
    }

    public sealed class BossUpgradeDefinition : IBossUpgradeDefinition
    {
        UnitDefinition _bossDefinition;
        int _minChapter;

        public UnitDefinition BossDefinition => _bossDefinition;
        public int MinChapter => _minChapter;
    }

    public sealed class CoreBossDialogs : IBossDialogs
    {
        const int LastWaves = 3;

        List<StringWithTranslation> _firstTextList = [];
        List<StringWithTranslation> _middleTextList = [];
        List<StringWithTranslation> _endTextList = [];

        internal Lazy<IRandom> Random { get; set; }

        public StringWithTranslation GetRandomTranslation(int currentWaveIndex, int waveCount)
        {
            var lines = GetTranslations(currentWaveIndex, waveCount);
            return lines[Random.Value.Range(0, lines.Count)];
        }

        /// <summary>
        /// With 10 waves, index 0 takes the first list, 1 to 6 the middle one and 7 onwards the end
        /// one. With 4 waves or fewer the middle list is never reached, since index 1 is already
        /// among the last three.
        /// </summary>
        public IReadOnlyList<StringWithTranslation> GetTranslations(int currentWaveIndex, int waveCount) =>
            currentWaveIndex <= 0 ? _firstTextList : currentWaveIndex < waveCount - LastWaves ? _middleTextList : _endTextList;
    }
}

/// <summary>
/// Entries must stand in rising order of their minimum, because the search stops at the first one
/// not reached. With minimums 0, 5 and 10, level 7 gives the second entry, level 10 the third and
/// level -1 the first. The list must not be empty, as its first entry is read in every case.
/// </summary>
static class BossLevels
{
    /// <summary>The last entry that a boss of that level has reached. The first one also serves all lower levels.</summary>
    public static T Reached<T>(IReadOnlyList<T> entries, Func<T, int> minimumOf, int level) =>
        entries.Skip(1).TakeWhile(entry => minimumOf(entry) <= level).LastOrDefault(entries[0]);
}
