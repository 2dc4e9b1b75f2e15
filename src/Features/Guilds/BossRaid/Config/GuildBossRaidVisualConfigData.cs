/*
 * Holds what players see of each raid boss: his name, pictures and prefabs, and the looks he takes
 * on as his level rises. The getters with a difficultyIndex go through GetBossUpgradeVisual, which
 * picks the boss first and then his look. Boss indexes wrap by the length of this list, not of the
 * core config's, so both need the same bosses in the same order. With 3 bosses there and 2 here,
 * index 2 would fight as the third but look like the first.
 */
using System.Numerics;
using Brimvale.Common.Guild;
using Brimvale.Common.Localization;
using Brimvale.Common.Players;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Guilds;

public sealed class GuildBossRaidVisualConfigData : Definition, IGuildBossRaidBattleVisualConfig
{
    List<BossVisualConfig> _bossConfigs = [];

    public IBossVisualConfig GetBossConfig(int bossIndex) => _bossConfigs[bossIndex % _bossConfigs.Count];
    public Template GetBossPrefab(int bossIndex, int difficultyIndex) => GetBossUpgradeVisual(bossIndex, difficultyIndex).BossPrefab;
    public float GetBossUIScale(int bossIndex, int difficultyIndex) => GetBossUpgradeVisual(bossIndex, difficultyIndex).UIScale;
    public Vector2 GetBossUIOffset(int bossIndex, int difficultyIndex) => GetBossUpgradeVisual(bossIndex, difficultyIndex).UIOffset;

    public string? GetTransitionAnimationClip(int bossIndex, int difficultyIndex) =>
        GetBossUpgradeVisual(bossIndex, difficultyIndex).TransitionAnimation;

    public string? GetNextLevelAnimationClip(int bossIndex, int difficultyIndex) =>
        GetBossUpgradeVisual(bossIndex, difficultyIndex).NextLevelAnimation;

    protected override void OnLoaded()
    {
        // GetBossConfig divides by the number of bosses and BossLevels.Reached reads the first
        // look at once, so an empty list has to stop the loading here and not a battle later.
        if (_bossConfigs.Count == 0 || _bossConfigs.Exists(boss => boss.BossUpgradeVisuals.Count == 0))
            throw new InvalidDataException("Each of the raid's bosses needs a look.");
    }

    /// <summary>
    /// Callers pass the boss's level as difficultyIndex, and it is matched against MinChapter. With
    /// looks from 0 and 10, level 9 still has the first and level 10 the second.
    /// </summary>
    IBossUpgradeVisual GetBossUpgradeVisual(int bossIndex, int difficultyIndex) =>
        BossLevels.Reached(GetBossConfig(bossIndex).BossUpgradeVisuals, look => look.MinChapter, difficultyIndex);

    public sealed class BossVisualConfig : IBossVisualConfig
    {
        string _bossName = "";
        string _bossIcon = "";
        string _bossBackground = "";
        IPlayerAvatarIconDefinition _avatarRewardIconDefinition;
        Template _onboardingPrefab;
        Template _shortcutPrefab;
        List<BossUpgradeVisual> _bossUpgradeVisuals = [];
        /// <summary>
        /// May stay empty: a skill without an entry here is left out of the featured stats, and if
        /// two entries name the same attribute, the first one counts.
        /// </summary>
        List<GuildBossRaidFeaturedStat> _featuredStats = [];

        public string BossName => _bossName;
        public string BossIcon => _bossIcon;
        public string BossBackground => _bossBackground;
        public IPlayerAvatarIconDefinition AvatarRewardIconDefinition => _avatarRewardIconDefinition;
        public Template OnboardingPrefab => _onboardingPrefab;
        public Template ShortcutPrefab => _shortcutPrefab;
        public IReadOnlyList<IBossUpgradeVisual> BossUpgradeVisuals => _bossUpgradeVisuals;
        public IReadOnlyList<IGuildBossRaidFeaturedStat> FeaturedStats => _featuredStats;
    }

    public sealed class BossUpgradeVisual : IBossUpgradeVisual
    {
        int _minChapter;
        Template _bossPrefab;
        string? _transitionAnimation;
        string? _nextLevelAnimation;
        float _uiScale = 0.5f;
        Vector2 _uiOffset;

        public int MinChapter => _minChapter;
        public Template BossPrefab => _bossPrefab;
        public string? TransitionAnimation => _transitionAnimation;
        public string? NextLevelAnimation => _nextLevelAnimation;
        public float UIScale => _uiScale;
        public Vector2 UIOffset => _uiOffset;
    }

    public sealed class GuildBossRaidFeaturedStat : IGuildBossRaidFeaturedStat
    {
        FeaturedStat _featuredStat;
        /// <summary>
        /// Translated first and then given to string.Format with the value as its sole argument, so
        /// a translation may use {0} but no higher number.
        /// </summary>
        StringWithTranslation _textTemplate = StringWithTranslation.Empty;

        public IFeaturedStat FeaturedStat => _featuredStat;
        public StringWithTranslation TextTemplate => _textTemplate;
    }
}
