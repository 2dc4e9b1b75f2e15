/*
 * Drives the home screen: it shows the selected chapter, preloads its battle and starts it.
 * ShowChapterPreview is the one path for refreshing, used when the panel opens, when a chapter is
 * chosen, and when the service reports a new top chapter or hero. BUTTON_Play leaves for the
 * battle unless one is waiting to be resumed. The lessons and the season pass button share this
 * class's panel service, chapter service and show step.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.GameFlow;
using Brimvale.Common.Loading.Preload;
using Brimvale.Common.Mail;
using Brimvale.Common.MainMenu;
using Brimvale.Common.PanelService;
using Brimvale.Common.Players;
using Brimvale.Common.PurpleStars;
using Brimvale.Common.Settings;
using Brimvale.Core.Constants;
using Brimvale.Features.Loading.Preload;
using Brimvale.UI.Panels;

namespace Brimvale.UI.FightPanel;

/// <summary>Home: the hero in his camp, the chapter that lies ahead, and the button that starts it.</summary>
public sealed partial class FightPanel : UIPanel, IFightPanel
{
    ChapterPreview _chapterPreview;

    IGameFlowService _gameFlow;
    IMainChapterService _chapters;
    IMainChaptersBattleService _battle;
    IScenePreloadService _preloads;
    IPurpleStarsDailyPacksService _packs;
    /// <summary>
    /// The chapter whose templates are now held, null until the first preload. It is needed later
    /// to know what to release.
    /// </summary>
    IChapterDefinition? _preloadedChapterDefinition;
    /// <summary>
    /// Set once the battle is being loaded and not cleared in this class, so further presses can't
    /// count a second attempt or start a second load.
    /// </summary>
    bool _isLeaving;

    void Construct(IGameFlowService gameFlow, IMainChapterService chapters, IMainChaptersBattleService battle,
        IScenePreloadService preloads) => (_gameFlow, _chapters, _battle, _preloads) = (gameFlow, chapters, battle, preloads);

    void Initialize(IPurpleStarsDailyPacksService packs) => _packs = packs;

    public override void OnShowStart()
    {
        // Hidden each time home is shown; only the end of the speed boost sequence brings it up.
        _speedBoostPopup?.SetActive(false);
        ShowChapterPreview();
        SetSeasonPassActive(SeasonPassButtonIsUnlocked, forHighlight: false);
        // Inactive shortcuts are asked too, since one that is hidden may have become available.
        foreach (var shortcut in Object.GetComponentsInChildren<IHomeShortcut>(includeInactive: true)) shortcut.OnAvailableChanged();
    }

    protected override void OnEnabled()
    {
        // While home is enabled, it answers with the hero's transform when the packs service asks
        // for an origin.
        _packs.ResolveOrigin += GetPSOrigin;

        // While home is open, only another device's progress changes these.
        _chapters.OnTopCompletedChapterChanged += ShowChapterPreview;
        _chapters.OnEquippedHeroChanged += ShowChapterPreview;
    }

    protected override void OnDisabled()
    {
        _packs.ResolveOrigin -= GetPSOrigin;
        _chapters.OnTopCompletedChapterChanged -= ShowChapterPreview;
        _chapters.OnEquippedHeroChanged -= ShowChapterPreview;
    }

    Transform GetPSOrigin() => _chapterPreview.GetHeroTransform();

    void BUTTON_Play()
    {
        if (_isLeaving) return;

        // One that came from another device while home was open would otherwise go on in place of the chosen chapter.
        if (_battle.HasBattleToResume())
        {
            // The press ends here: no attempt is counted and the hero stays where he is.
            _panelService.Open<IResumeBattlePanel>(new UIResumeBattlePanelData(static _ => { }));
            return;
        }

        _isLeaving = true;
        _chapterPreview.SendHeroOff();
        // The attempt is counted before the scene loader takes over.
        _chapters.SetAttemptedChaptersToday(_chapters.GetAttemptedChaptersToday() + 1);
        _gameFlow.GoToBattleSceneLoader();
    }

    void BUTTON_Settings() => _panelService.Open<ISettingsPanel>(new UISettingsPanelData());

    void BUTTON_Mail() => _panelService.Open<IMailPanel>();

    void BUTTON_PlayerProfile() => _panelService.Open<IPlayerProfilePanel>();

    void ShowChapterPreview()
    {
        _chapterPreview.ShowChapterPreview(_chapters.GetSelectedChapterLevel(), OpenChapterSelectPanel);
        // Safe to repeat on each refresh, as an unchanged chapter returns at once.
        PreloadChapter(_chapters.GetSelectedChapterDefinition());
    }

    void OpenChapterSelectPanel() => _panelService.Open<ChaptersSelectPanel>(new ChapterSelectPanelData(SelectChapter));

    void SelectChapter(int chapter)
    {
        // The service must hold the new chapter first, because ShowChapterPreview reads the
        // selection back from it.
        _chapters.SetSelectedChapterLevel(chapter);
        ShowChapterPreview();
        _chapterPreview.Swell();
    }

    /// <summary>Holds the battle's templates for one chapter, the last one shown.</summary>
    void PreloadChapter(IChapterDefinition chapter)
    {
        if (chapter == _preloadedChapterDefinition) return;
        // The old chapter's templates are released before the field is overwritten, while it still
        // tells which they are. Without this, each chapter browsed would keep its templates held
        // for the battle scene.
        foreach (var template in ChapterPreloadSource.BattleAssets(_preloadedChapterDefinition))
            _preloads.ReleaseDynamic(template, ScenesNames.BATTLE);

        _preloadedChapterDefinition = chapter;
        // The load isn't awaited, so home stays usable meanwhile, and a failure is only logged.
        _preloads.PreloadDynamicAsync(ChapterPreloadSource.BattleAssets(chapter).OfType<Template>(), ScenesNames.BATTLE).LogFailure();
    }
}

/// <summary>
/// Opens home as the main menu's fight tab, inside the content object that the menu hands over.
/// </summary>
public sealed class FightTab(IPanelService panelService) : IMainMenuTab
{
    public EMainMenuPanels Tab => EMainMenuPanels.Fight;

    public Task OpenAsync(SceneObject content) => panelService.OpenAsync<IFightPanel>(container: content);
}
