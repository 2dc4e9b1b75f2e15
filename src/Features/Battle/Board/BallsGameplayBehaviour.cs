using System.Collections;
using Brimvale.Common.Campaign;
using Brimvale.Common.Cheats;
using Brimvale.Common.Customization;
using Brimvale.Common.Input;
using Brimvale.Common.SkillCards;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Board;

/// <summary>
/// Runs the board between two waves: fills the hand, places the wave's level, waits for the press and lets the balls fall.
/// </summary>
public sealed partial class BallsGameplayBehaviour : Component
{
    const int TestModeBalls = 15;
    const float FastModeSeconds = 0.5f;

    /// <summary>Always drops 15 balls, through gates as they were written.</summary>
    public bool UnalteredTestMode;

    public BallsSpawner BallsSpawner;

    SceneObject BallsLevelsContainer;
    BoardAcceleration _acceleration;

    IInputService _inputService;
    IInstantiator _instantiator;
    IBallsLevelsProvider _ballsLevelsProvider;
    IMainChapterService _mainChapterService;
    IMainChaptersBattleService _mainChaptersBattleService;
    UnitsContainer _unitsContainer;
    IBallsSkinDefinition? _equippedBallsSkinDefinition;
    InGameEventsContainer? _inGameEventsContainer;
    IBattleWithSkillCards _battleService;
    IBattleCheatsService? _cheats;
    Template? _nextLevel;
    bool _fastMode;
    int _bonusBallsInHand;
    bool _wasHandFilled;
    bool _wasPressed;

    /// <summary>For a mode outside the chapters: its boards are drawn from those of the chapter that the player has reached.</summary>
    public bool ForcesRandomLevels { get; set; }

    public IChapterDefinition? ChapterDefinition { get; private set; }

    /// <summary>The level of the coming or running board.</summary>
    public BallsLevel? Level { get; private set; }

    RuntimeStatsContainer HeroStats => _battleService.GetPlayerUnitWithStats().StatsContainer;

    void Initialize(IInputService inputService, IInstantiator instantiator, IBallsLevelsProvider ballsLevelsProvider,
        IMainChapterService mainChapterService, IMainChaptersBattleService mainChaptersBattleService, UnitsContainer unitsContainer,
        ICustomizationService? customizationService = null, IBattleCheatsService? cheats = null)
    {
        _cheats = cheats;
        (_inputService, _instantiator, _ballsLevelsProvider) = (inputService, instantiator, ballsLevelsProvider);
        (_mainChapterService, _mainChaptersBattleService) = (mainChapterService, mainChaptersBattleService);
        (_unitsContainer, _equippedBallsSkinDefinition) = (unitsContainer, customizationService?.EquippedBallsSkin.Definition);
    }

    public void InitializeLevelComponent(
        InGameEventsContainer inGameEventsContainer, IBattleWithSkillCards battleService, IChapterDefinition? chapterDefinition)
    {
        (_inGameEventsContainer, _battleService, ChapterDefinition) = (inGameEventsContainer, battleService, chapterDefinition);
        inGameEventsContainer.OnStartWaveBattle += FillHand;
        inGameEventsContainer.OnEndWaveBattle += OnEndWaveBattle;
    }

    public BallsSpawner GetBallsSpawner() => BallsSpawner;

    public bool GetFastMode() => _fastMode;

    /// <summary>In fast mode no ball falls: the purse gets an estimate.</summary>
    public void SetFastMode(bool value) => _fastMode = value;

    /// <summary>Places the level of the coming board, unseen until the run starts. A failure is in the task.</summary>
    public Task SpawnBallLevel()
    {
        try
        {
            // A battle that was resumed just before its board has seen neither the start nor the end of the last wave.
            if (!_wasHandFilled && BallsSpawner.RemainingBalls == 0) FillHand();
            if (Level != null || (_nextLevel ?? ChooseLevel()) is not { } template) return Task.CompletedTask;
            _nextLevel = null;
            Level = _instantiator.Instantiate<BallsLevel>(template, BallsLevelsContainer);
            ColourWalls(Level);
            return Task.CompletedTask;
        }
        catch (Exception failure)
        {
            Log.Error($"An exception occured during level and skin preload: {failure}");
            return Task.FromException(failure);
        }
    }

    /// <summary>One run of the board. Without a level it ends at once.</summary>
    /// <param name="startingBalls">For the fast mode; a real run drops what the hand holds.</param>
    public IEnumerator PlayCoroutine(int startingBalls, bool spawnBonusMultiplier, int upgradedMultipliersCount,
        int upgradedAllMultipliersByAmount, int bonusMultiplierValue, int multiplierUpgradeStrength)
    {
        if (Level is not { } level) yield break;
        if (_fastMode)
        {
            var gain = EstimateGain(level, startingBalls, spawnBonusMultiplier, upgradedMultipliersCount, upgradedAllMultipliersByAmount);
            _battleService.SetExperienceBalls((int)Math.Min(gain + _battleService.GetExperienceBalls(), int.MaxValue));
            HeroStats.SetAttribute(SA.CurrentBalls, _battleService.GetExperienceBalls());
            yield return Wait.Seconds(FastModeSeconds);
            yield break;
        }

        if (UnalteredTestMode) BallsSpawner.RemainingBalls = TestModeBalls;
        _inGameEventsContainer!.OnTransitionToBallsLevel();
        level.Initialize(UnalteredTestMode, _ballsLevelsProvider.EffectorsCanBeHidden(), BallsSpawner, _unitsContainer);
        BallsSpawner.Hand.Show();
        BallsSpawner.Receiver.Show();
        yield return level.InitializeAndAnimateMultipliersCoroutine(spawnBonusMultiplier, bonusMultiplierValue, multiplierUpgradeStrength,
            upgradedMultipliersCount, upgradedAllMultipliersByAmount, BallsSpawner.RemainingBalls, UnalteredTestMode);

        yield return WaitForPress();
        yield return BallsSpawner.SpawnBallsCoroutine(level, _acceleration.Begin);
        _acceleration.End();
        level.Leave();
        yield return BallsSpawner.Receiver.PayOut();
    }

    /// <summary>Gives the crate back to the cards.</summary>
    public void HideCamera()
    {
        BallsSpawner.Receiver.Hide();
        _inGameEventsContainer?.OnTransitionFromBallsLevel();
    }

    public void DestroyCurrentLevels()
    {
        Level?.Object.Destroy();
        Level = null;
    }

    /// <summary>What the fast mode pays, from the level's balancing figures.</summary>
    public static double EstimateGain(BallsLevel level, int startingBalls, bool hasBonusMultiplier, int upgradedCount, int upgradedAllBy)
    {
        var bonus = hasBonusMultiplier ? 3 * level.BouncerCount + 3 : 1;
        var meanGate = MathF.Pow(level.TotalMultiplierValue, 1f / level.usefullMultiplierCount);
        var power = ((float)upgradedCount / level.totalMultiplierCount + upgradedAllBy) / meanGate + 1;
        return Math.Floor(bonus * MathF.Pow(level.TotalMultiplierValue, power) * startingBalls * 1.1f);
    }

    protected override void OnEnabled() => _inputService.OnInputStartUnscaled += OnPress;

    protected override void OnDisabled() => _inputService.OnInputStartUnscaled -= OnPress;

    protected override void OnDestroyed()
    {
        if (_inGameEventsContainer == null) return;
        _inGameEventsContainer.OnStartWaveBattle -= FillHand;
        _inGameEventsContainer.OnEndWaveBattle -= OnEndWaveBattle;
    }

    // A quick click is over within its frame, so asking whether the pointer is down would miss it.
    void OnPress(Vector2 position) => _wasPressed |= Clock.TimeScale > 0;

    IEnumerator WaitForPress()
    {
        _wasPressed = _inputService.IsInputActive();
        BallsSpawner.Hand.IsWaiting = true;
        while (!_wasPressed) yield return null;
        BallsSpawner.Hand.IsWaiting = false;
    }

    // The default skin leaves the walls to the chapter. Any other also paints the chutes, since many levels have no wall.
    void ColourWalls(BallsLevel level)
    {
        if (_equippedBallsSkinDefinition is { IsDefaultEquipped: false } skin)
            level.ApplyWallsColorFromSkin(level.ChuteColor = skin.AssetsContainer.WallsColor);
        else if (ChapterDefinition != null) level.ApplyWallsColorFromSkin(ChapterDefinition.GetWallColor());
    }

    void FillHand()
    {
        _wasHandFilled = true;
        _bonusBallsInHand = (int)HeroStats[SA.XPOnStartForNextRound];
        BallsSpawner.SetRemainingBalls((int)HeroStats[SA.XPOnStart] + _bonusBallsInHand);
    }

    void OnEndWaveBattle()
    {
        // Gear earns such balls in the fight, when the hand has been filled already.
        var earned = (int)HeroStats[SA.XPOnStartForNextRound] - _bonusBallsInHand;
        if (earned > 0) BallsSpawner.SetRemainingBalls(BallsSpawner.RemainingBalls + earned);
        HeroStats.SetAttribute(SA.XPOnStartForNextRound, 0);
        Log.Guard(() => _nextLevel = ChooseLevel());
    }

    // Waves count from 0 and the first has no board, so the index of the coming wave is the number of its board, from 1.
    Template? ChooseLevel()
    {
        if (_cheats is { AreBounceAndCollectCheatsEnabled: true, ForcedBounceAndCollectLevelID: { Length: > 0 } forced }
            && _ballsLevelsProvider.GetLevelByName_Cheats(forced) is { } level) return level;

        var chapter = ForcesRandomLevels ? _mainChapterService.GetTopCompletedChapter() : _mainChaptersBattleService.GetChapterIndex();
        var wave = _mainChaptersBattleService.GetWaveIndex();
        var waveCount = _mainChapterService.GetStageInfoForChapter(chapter + 1)?.Waves.Count ?? 0;
        return _ballsLevelsProvider.GetLevelForMainChapter(Math.Max(1, wave), waveCount, chapter, ForcesRandomLevels);
    }
}
