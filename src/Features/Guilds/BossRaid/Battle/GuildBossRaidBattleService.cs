/*
 * Runs a raid fight from its setup to the way back to the menu. InitializeBattle clears the last
 * fight, and InitializeNewLevelData takes the boss, stage, hero and pets from the raid and the
 * player's selection. During the fight, damage gathers in _midWaveDamage, and fresh news of the
 * boss is fetched in the background but taken over only in PrepareBoss. The end of the fight reads
 * this same state, so the boss, the damage and the kill flag must belong together.
 */
using Brimvale.Common.Battle;
using Brimvale.Common.Campaign;
using Brimvale.Common.Cheats;
using Brimvale.Common.DifficultySettings;
using Brimvale.Common.GameFlow;
using Brimvale.Common.Gear;
using Brimvale.Common.Guild;
using Brimvale.Common.Heroes;
using Brimvale.Common.Pets;
using Brimvale.Common.Stages;
using Brimvale.Common.Units;

namespace Brimvale.Features.Guilds;

/// <summary>One fight: its hero, its waves, and how much of the boss's health it takes.</summary>
public sealed partial class GuildBossRaidBattleService : ABattleService, IGuildBossRaidBattleService, IDisposable
{
    const string BoostSource = "GuildBossRaidBoost";
    /// <summary>
    /// Skill cards scale no further than this chapter: chapter 14 uses the stats of chapter 10.
    /// </summary>
    const int MaxChapterForSkillCards = 10;
    const int WavesBetweenRefreshes = 5;

    readonly IGuildBossRaidService _raid;
    readonly IGuildBossRaidCheatsService _cheats;
    readonly IGuildBossRaidTransitionService _transition;
    readonly IGuildBossRaidBossStatsProvider _bossStats;
    readonly IHeroesService _heroes;
    readonly IGearService _gear;
    readonly Lazy<IPetsService> _pets;
    readonly IDifficultySettingsService _difficulty;
    readonly Lazy<IGameFlowService> _gameFlow;
    readonly GameClock _clock;
    IChapterDefinition _chapterDefinition;
    StageInfo _stageInfo;
    double _startTime;
    /// <summary>
    /// 0 means that nobody has told it yet; End then computes it from the boss's stats.
    /// </summary>
    BigFloat _bossTotalHealth;
    /// <summary>
    /// Sum of the blows in this fight, in health, not in the units that are reported.
    /// </summary>
    BigFloat _midWaveDamage;
    bool _isBossKilled;
    /// <summary>
    /// Set when a fetch succeeds and used up by PrepareBoss.
    /// </summary>
    bool _isNewsOfBoss;

    public GuildBossRaidBattleService(IGuildBossRaidService raid, IGuildBossRaidCheatsService cheats,
        IGuildBossRaidTransitionService transition, IGuildBossRaidBossStatsProvider bossStats, IHeroesService heroes, IGearService gear,
        Lazy<IPetsService> pets, IDifficultySettingsService difficulty, Lazy<IGameFlowService> gameFlow, GameClock clock)
    {
        (_raid, _cheats, _transition, _bossStats, _heroes) = (raid, cheats, transition, bossStats, heroes);
        (_gear, _pets, _difficulty, _gameFlow, _clock) = (gear, pets, difficulty, gameFlow, clock);
        // Bound to the service's life, not to one fight, so answers to earlier fights arrive here
        // too. Dispose must take off the same three handlers.
        raid.OnRaidBossFightCompleted += PayFight;
        raid.OnRaidBossFightRefused += TellOfRefusal;
        raid.OnServerFailure += NoteFailure;
    }

    public event Action? OnBattleInitialized;
    public event Action? OnWaveCleared;
    public event Action? OnOutcomeReported;

    public IGuildBossRaidBalancingServiceItem BalancingServiceItem { get; private set; }

    public override StageInfo GetStageInfo() => _stageInfo;
    public override IChapterDefinition GetChapterDefinition() => _chapterDefinition;
    /// <summary>
    /// Null on waves without the boss.
    /// </summary>
    public override UnitDefinition? FindBoss() =>
        IsCurrentWaveIsBoss() ? BalancingServiceItem.GetBossDefinition(0) as UnitDefinition : null;

    public override int GetNbRefreshButtonClicked() => _raid.GetNbRefreshButtonClicked();
    public override void IncrementNbRefreshButtonClicked() => _raid.IncrementNbRefreshButtonClicked();

    public override StatScalers GetStatScalersForSkillCards() =>
        _difficulty.GetRequiredStatsForChapterIndex(Math.Min(GetChapterIndex(), MaxChapterForSkillCards)).GetPlayerStatScalers();

    /// <summary>Every fight starts from its first wave.</summary>
    public override void InitializeBattle(bool isChapterLevelInProgress)
    {
        (_startTime, _bossTotalHealth, _midWaveDamage) = (_clock.RealTime, 0, 0);
        (_isFighting, _isBossKilled, _isNewsOfBoss, Outcome) = (true, false, false, null);
        // The argument is ignored and false passed on, so no earlier level is continued. The
        // fields above are cleared first, so nothing of the last fight remains when the new level
        // is built.
        base.InitializeBattle(isChapterLevelInProgress: false);
        // Reads _stageInfo, which InitializeNewLevelData fills, so it cannot come before the base
        // call.
        if (_cheats.GetFightBossImmediately()) SetWaveIndex(_stageInfo.Waves.Count - 1);
        OnBattleInitialized?.Invoke();
    }

    public void RaiseWaveCleared() => OnWaveCleared?.Invoke();
    public void SetBossTotalHealth(BigFloat bossTotalHealth) => _bossTotalHealth = bossTotalHealth;
    public BigFloat GetBossTotalHealth() => _bossTotalHealth;
    public void AddMidWaveDamages(BigFloat damages) => _midWaveDamage += damages;
    public BigFloat GetMidWaveDamagesDone() => _midWaveDamage;

    /// <summary>
    /// Marks the kill and jumps to the end of the last wave, but does not end the fight. When End
    /// runs, the flag makes all remaining health count, whatever the damage sum says.
    /// </summary>
    public void OnBossKilledMiddleWave()
    {
        _isBossKilled = true;
        Level.WaveIndex = _stageInfo.Waves.Count - 1;
        SetCurrentSubwaveProgress(1);
    }

    public void RefreshBossInfosIfNeeded()
    {
        // True at wave indexes 3, 8, 13 and so on. Success only sets the flag, because the boss
        // must not be exchanged in the middle of a wave; a failure changes nothing here.
        if (GetWaveIndex() % WavesBetweenRefreshes == WavesBetweenRefreshes - 2)
            _raid.Fetch(() => _isNewsOfBoss = true, null, displayErrors: false);
    }

    // Never while he stands on the field, or the blows would be counted against another boss.
    public void PrepareBoss()
    {
        if (!_isNewsOfBoss) return;
        // Cleared before the checks, so news that turns out to be useless is not looked at again.
        _isNewsOfBoss = false;
        var boss = _raid.GetBalancingServiceItem();
        // If the raid is over or the boss has no health left, the fight goes on against the boss
        // it already has. Otherwise the boss and the chapter index change together, while the
        // stage and its waves stay.
        if (_raid.GetBossRaidData().State != EGuildBossRaidState.OnGoing || boss.HealthLeft <= 0) return;
        (BalancingServiceItem, Level.ChapterIndex) = (boss, boss.DifficultyLevel);
    }

    public void GoToMainMenu()
    {
        // From now on, answers about the fight go to the pending rewards or a letter, as its
        // result is no longer in view.
        _isFighting = false;
        _gameFlow.Value.GoToMainMenuFromGuildBossRaidBattle();
    }

    public void Dispose()
    {
        _raid.OnRaidBossFightCompleted -= PayFight;
        _raid.OnRaidBossFightRefused -= TellOfRefusal;
        _raid.OnServerFailure -= NoteFailure;
    }

    protected override void InitializeNewLevelData(ABattleLevelData level)
    {
        // Must come first: the chapter, stage and difficulty below are read from this item.
        BalancingServiceItem = _raid.GetBalancingServiceItem();
        (_chapterDefinition, _stageInfo) =
            (BalancingServiceItem.GetCurrentDifficultyChapterDefinition(), BalancingServiceItem.GetCurrentStageInfo());
        level.ChapterIndex = BalancingServiceItem.DifficultyLevel;
        level.PlayerUnitWithStats = new UnitWithStats(_transition.GetSelectedHeroID(), CreateHeroStats(_transition.GetSelectedHeroID()));
        level.PetUnitsWithStats = CreateEquippedPetUnits();
    }

    /// <summary>Without blue stars and the plain numbers of gear, which would decide the fight before it begins.</summary>
    RuntimeStatsContainer CreateHeroStats(string heroId)
    {
        using var bonuses = new MetaStatsContainer();
        // Null for an unknown hero; the stats then come from pets, gear and a possible boost
        // alone.
        var own = _heroes.GetHeroServiceItem(heroId)?.GetHeroMetaStatsProvider();
        // A using accepts null, so a provider that is not disposable needs no special case.
        using var following = own as IDisposable;
        if (own != null) bonuses.RegisterProvider(own);
        bonuses.RegisterProvider(_pets.Value.MetaStatsProvider);
        var stats = bonuses.CreateRuntimeStatsContainer();

        // Only the raid's boosted hero gets these modifiers, and they touch attack alone.
        if (heroId == _raid.GetBossRaidData().BoostedHeroID)
        {
            foreach (var boost in _raid.Config.GetBoostedHeroModifiers())
                stats.AddModifier(SA.Attack, new StatModifier(boost.Value, boost.Type, BoostSource));
        }

        // The attributes that gear raises by its base stats. The loop below leaves out every gear
        // bonus on them, not just the base part: if gear has base attack, its other attack bonuses
        // are dropped too, while a bonus on an attribute outside this set is added.
        var plain = _gear.GetBaseStatsMetaStatsProvider().GetMetaStatAttributeModifiers().Select(bonus => bonus.StatAttribute).ToHashSet();
        foreach (var bonus in _gear.GetMetaStatsProvider().GetMetaStatAttributeModifiers())
        {
            if (!plain.Contains(bonus.StatAttribute)) stats.AddModifier(bonus.StatAttribute, bonus.Modifier);
        }
        // Comes after all modifiers are added, so that the boost and the gear bonuses become part
        // of the base values.
        stats.CollapseStatsIntoBaseValues();
        return stats;
    }
}
