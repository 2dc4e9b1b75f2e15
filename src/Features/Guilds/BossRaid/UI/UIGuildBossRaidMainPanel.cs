/*
 * Runs the raid's main panel: it switches its parts by the raid's state, shows the boss and his
 * levels, and opens the way to the fight and the tutorial. While the panel is shown, changes to
 * raid, heroes or guild lead back to Refresh or close it, and a timer fetches news. Refresh either
 * shows the boss at once or, if the transition service has its flag set, starts PlayLevelUp, which
 * goes from the previous look to the present one. While that routine runs, Refresh leaves boss and
 * levels alone. Hiding the panel ends subscriptions, routine and flag together.
 */
using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Common.Cheats;
using Brimvale.Common.Features.SceneTransition.Service;
using Brimvale.Common.Guild;
using Brimvale.Common.Heroes;
using Brimvale.Engine.Animation;
using Brimvale.Engine.Drawing;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;
using Brimvale.UI.Units;

namespace Brimvale.UI.Guilds;

/// <summary>The boss's lair: who is there, how the guild fares, and the way into a fight; after the raid, its rewards.</summary>
public sealed partial class UIGuildBossRaidMainPanel : UIPanel<UIGuildBossRaidMainPanelData>, IUIGuildBossRaidMainPanel
{
    /// <summary>
    /// In seconds of real time, as OnUpdate adds up RealDeltaTime.
    /// </summary>
    const float REFRESH_DELAY = 120;

    /// <summary>How long the smoke hides that the boss changes.</summary>
    const float SmokeSeconds = 0.2f;

    SceneObject _previewParent, _previewWithInfosParent, _previewWithoutInfosParent, _rewardParent, _onGoingParent, _qualifyText;

    /// <summary>What the boss leaves behind when his last level has fallen, and the sentence that says why nobody can fight.</summary>
    SceneObject _beatenPicture, _beatenText;

    SceneObject _LevelUpStartFXFront, _LevelUpStartFXBehind, _LevelUpEndFXFront, _LevelUpEndFXBehind;
    UIUnitDisplay _bossDisplay;
    Button _fightButton;
    UIGuildBossRaidLevelDisplayer _levelDisplayer;
    UIGuildBossRaidPoolIconSpawner _iconSpawner;
    SceneryView _backgroundImage;
    Template _guildBossRaidSelectHeroesPanelReference, _guildBossRaidTutorialPanelReference;
    Color _unknownBossColor = Color.Black;
    string _levelUpSound = "", _newLevelSound = "";

    IGuildBossRaidService _raid;
    IGuildBossRaidVisualConfig _looks;
    IHeroesService _heroes;
    IGuildBossRaidTransitionService _transition;
    IGuildBossRaidAnalyticsService _analytics;
    IGuildService _guilds;
    IAudioService _audio;
    ISceneTransitionService _overlays;

    float _refreshTimer;
    bool _isOpeningHeroes, _isOpeningTutorial;
    /// <summary>
    /// Kept so that Refresh can tell whether the animation is still running and OnHideStart can
    /// stop it.
    /// </summary>
    Routine? _levelUp;

    /// <summary>
    /// Read from the service at each use, so no old raid data is held after a fetch.
    /// </summary>
    IGuildBossRaidData Raid => _raid.GetBossRaidData();

    void Construct(IGuildBossRaidService raid, IGuildBossRaidVisualConfig looks, IHeroesService heroes,
        IGuildBossRaidTransitionService transition, IGuildBossRaidAnalyticsService analytics, IGuildService guilds, IAudioService audio,
        ISceneTransitionService overlays)
    {
        (_raid, _looks, _heroes) = (raid, looks, heroes);
        (_transition, _analytics, _guilds, _audio, _overlays) = (transition, analytics, guilds, audio, overlays);
    }

    public override void OnShowStart()
    {
        // OnHideStart may stop the level-up halfway and leaves its effects on, so they are cleared
        // before the panel is seen again.
        HideLevelUpEffects();
        _raid.OnDataChanged += Refresh;
        _heroes.OnHeroUnlocked += OnHeroUnlocked;
        _guilds.OnGuildChanged += OnGuildChanged;
        _raid.SetOnboardingShownToday(true);
        Refresh();

        // Guild mates may have fought since the last news.
        _refreshTimer = REFRESH_DELAY;

        // A disabled raid has no boss to report, so the tracking gets -1 and "none" in place of
        // his level and name.
        var isThere = Raid.State != EGuildBossRaidState.Disabled;
        _analytics.TrackGuildBossRaidMenuOpened(
            isThere ? Raid.CurrentBossData.Index : -1, isThere ? _looks.GetBossConfig(Raid.BossID).BossName : "none");
        // Before a raid that is over is explained, it is paid.
        if (!_raid.GetTutorialShown() && Raid.State != EGuildBossRaidState.Finished) BUTTON_Tutorial().LogFailure();
    }

    protected override void OnHideStart()
    {
        _raid.OnDataChanged -= Refresh;
        _heroes.OnHeroUnlocked -= OnHeroUnlocked;
        _guilds.OnGuildChanged -= OnGuildChanged;
        _levelUp?.Stop();
        _levelUp = null;
        // Leaving counts as having seen the level-up: without this, one cut short would start
        // again at the next opening.
        _transition.SetShouldPlayBossLevelUpAnimation(false);
    }

    public void Refresh()
    {
        var state = Raid.State;
        var hasFought = _places.HasLocalPlayerParticipated();
        _previewParent.SetActive(state is EGuildBossRaidState.Disabled or EGuildBossRaidState.Preview);
        _previewWithInfosParent.SetActive(state == EGuildBossRaidState.Preview);
        _previewWithoutInfosParent.SetActive(state == EGuildBossRaidState.Disabled);
        _onGoingParent.SetActive(state == EGuildBossRaidState.OnGoing);
        _rewardParent.SetActive(state == EGuildBossRaidState.Finished && hasFought);
        // The "or" belongs to the pattern, so this reads as (OnGoing or Finished) and not fought
        // and not beaten. The sentence is thus hidden in a running raid too, once the player has
        // fought.
        _qualifyText.SetActive(state is EGuildBossRaidState.OnGoing or EGuildBossRaidState.Finished && !hasFought && !Raid.IsBeaten);
        _beatenPicture.SetActive(Raid.IsBeaten);
        _beatenText.SetActive(Raid.IsBeaten);
        // Starts a fetch whose news can bring Refresh back here; the flag in CloseRaid stops that
        // from going round in circles.
        if (IsOverWithoutPlayer) CloseRaid();
        // All that follows needs a boss, so a disabled raid ends here with its parts already
        // switched.
        if (state == EGuildBossRaidState.Disabled) return;

        var boss = _raid.GetBalancingServiceItem();
        _backgroundImage.Drawing = _looks.GetBossConfig(Raid.BossID).BossBackground;
        // No fight can be opened against a boss with no health left.
        _fightButton.Interactable = boss.HealthLeft > 0;
        _bossDisplay.Object.SetActive(state != EGuildBossRaidState.Finished && !Raid.IsBeaten);
        // The parts above are up to date by now, but boss and levels belong to the running
        // animation, which ends on the boss that it was started with.
        if (_levelUp is { IsDone: false }) return;

        // The flag stays set until the routine's last step. A raid that is beaten has no next
        // level to move to, so it goes straight to ShowBoss.
        if (_transition.GetShouldPlayBossLevelUpAnimation() && !Raid.IsBeaten) _levelUp = StartRoutine(PlayLevelUp(boss));
        else ShowBoss(boss);
    }

    protected override void OnUpdate()
    {
        _refreshTimer += Clock.RealDeltaTime;
        // Opening the panel sets the timer to the full delay, so the first update in which time
        // has passed fetches at once; after that it happens about every 120 seconds.
        if (_refreshTimer <= REFRESH_DELAY) return;
        _refreshTimer = 0;
        // Nobody asked for this fetch, so its errors aren't displayed.
        _raid.Fetch(AskForGuild, onFailure: null, displayErrors: false);
    }

    /// <summary>Who has been removed from the guild has no raid either.</summary>
    void AskForGuild()
    {
        // If the guild turns out to be gone, OnGuildChanged closes the panel.
        if (Raid.State == EGuildBossRaidState.Disabled) _guilds.FetchGuildData(onSuccess: null, onFailure: null, displayError: false);
    }

    void OnGuildChanged()
    {
        if (!_guilds.HasGuild()) Close();
    }

    void ShowBoss(IGuildBossRaidBalancingServiceItem boss)
    {
        // Also used for a raid that is only announced; the look and tint set below then reduce him
        // to a silhouette, and are set back to plain otherwise.
        _bossDisplay.ShowBoss(boss, boss.GetDisplayableUnitDefinition());
        DisplayLevels(boss, offset: 0);

        // Before he comes, only his shape is known.
        var isKnown = Raid.State != EGuildBossRaidState.Preview;
        (_bossDisplay.Character.Look, _bossDisplay.Character.Tint) = isKnown ? (Look.Plain, Color.White) : (Look.White, _unknownBossColor);
    }

    /// <summary>
    /// An offset of -1 shows the level before the present one, from which Animate then moves on by
    /// one: for level 7 the track starts at 6. The beaten mark is left out there, as it belongs to
    /// the present level.
    /// </summary>
    void DisplayLevels(IGuildBossRaidBalancingServiceItem boss, int offset) =>
        _levelDisplayer.Display(
            boss.BossLevel + offset, _raid.Config.GetLevelsOfLooks(boss.BossIndex), Raid.BossCount, isBeaten: offset == 0 && Raid.IsBeaten);

    /// <summary>
    /// Expects the boss as he is after the level-up; the old state is rebuilt from his previous
    /// look and the level offset.
    /// </summary>
    IEnumerator PlayLevelUp(IGuildBossRaidBalancingServiceItem boss)
    {
        var (level, clip) = (boss.BossLevel, boss.GetNextLevelAnimationClip());
        HideLevelUpEffects();
        // Puts the former look and level in place before the first wait, so the new boss isn't
        // seen too early.
        _bossDisplay.ShowBoss(boss, boss.GetPreviousDisplayableUnitDefinition());
        DisplayLevels(boss, offset: -1);

        // Whoever comes home from the fight is to see all of it.
        yield return Wait.While(() => _overlays.IsInView);
        _bossDisplay.PlayAnimationClip(clip);
        _iconSpawner.PlayRewardsAnim(_rewards.GetGuildToken(level) - _rewards.GetGuildToken(level - 1),
            _rewards.GetHeroToken(level) - _rewards.GetHeroToken(level - 1));
        _LevelUpStartFXBehind.SetActive(true);
        _LevelUpStartFXFront.SetActive(true);
        _audio.PlaySfx(_levelUpSound);
        // Ends the wait 0.2 seconds before the clip does, so that the smoke covers its end: a clip
        // of 1.5 seconds waits 1.3. A clip shorter than the smoke gives 0 and not a negative time.
        yield return Wait.RealSeconds(Math.Max(0, _bossDisplay.Character.LengthOf(clip ?? "") - SmokeSeconds));

        _LevelUpEndFXFront.SetActive(true);
        _LevelUpEndFXBehind.SetActive(true);
        yield return Wait.RealSeconds(SmokeSeconds);

        // Moves on from the level that DisplayLevels has set up above, so the two calls must stay
        // in this order.
        _levelDisplayer.Animate();
        // The look changes once the smoke has had its time, which hides the swap.
        _bossDisplay.ShowBoss(boss, boss.GetDisplayableUnitDefinition());
        _bossDisplay.PlayAnimationClip(ClipNames.Victory);
        _audio.PlaySfx(_newLevelSound);
        // Cleared last; the next Refresh then goes to ShowBoss and doesn't play the level-up
        // again.
        _transition.SetShouldPlayBossLevelUpAnimation(false);
    }

    void HideLevelUpEffects()
    {
        foreach (var effect in new[] { _LevelUpStartFXFront, _LevelUpStartFXBehind, _LevelUpEndFXFront, _LevelUpEndFXBehind })
            effect.SetActive(false);
    }

    void OnHeroUnlocked(IHeroServiceItem hero) => Refresh();

    void BUTTON_OpenCheatMenu() => _panelService.Open<IMainMenuCheatsInBuildPanel>(new CheatsPanelData("Raid"));

    async Task BUTTON_Fight()
    {
        // Drops further clicks while the panel is still opening. The finally block resets the flag
        // even when opening fails, or the button would stay dead.
        if (_isOpeningHeroes) return;
        _isOpeningHeroes = true;
        try
        {
            await _panelService.OpenAsync<IUIGuildBossRaidSelectHeroesPanel>(_guildBossRaidSelectHeroesPanelReference);
        }
        finally
        {
            _isOpeningHeroes = false;
        }
    }

    async Task BUTTON_Tutorial()
    {
        // The same guard as for the fight; it also covers a click while the tutorial that
        // OnShowStart began is still opening.
        if (_isOpeningTutorial) return;
        _isOpeningTutorial = true;
        try
        {
            await _panelService.OpenAsync<IUIGuildBossRaidTutorialPanel>(
                _guildBossRaidTutorialPanelReference, panelData: new GuildBossRaidTutorialPanelData());
        }
        finally
        {
            _isOpeningTutorial = false;
        }
    }
}
