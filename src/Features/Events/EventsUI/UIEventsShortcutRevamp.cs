/*
 * Decides from two thresholds whether the home button is visible and whether it works. Enough
 * completed chapters or enough opened packs make it visible, but only the packs unlock it, so it
 * can stand there locked. While the component is enabled, OnAvailableChanged redraws this every
 * second and when the count of opened packs changes. A click gives the lock message, the offline
 * message or the panel, in that order of checks.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Localization;
using Brimvale.Common.MainMenu;
using Brimvale.Common.PanelService;
using Brimvale.Common.PopupTextMessage;
using Brimvale.Common.PurpleStars;
using Brimvale.Common.Time;
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Events;

/// <summary>The button at home that leads to the calendar; locked until enough star packs are opened.</summary>
public sealed class UIEventsShortcutRevamp : Component, IHomeShortcut, IEventsShortcut
{
    public const int LiveOpsButtonEnabledChapter = 3;

    SceneObject _notification;

    IPanelService _panels;
    ITutorialService _tutorial;
    IPurpleStarsDailyPacksService _packs;
    IPopupTextMessageService _messages;
    IMainChapterService _chapters;
    ILocalizationService _localization;
    ILiveEventsService _events;
    IDateTimeService _clock;
    /// <summary>
    /// While this is null, a click opens the panel at LiveEvents.
    /// </summary>
    EEventsPanels? _overridenPanelToOpen;

    public Button Button => Object.GetComponent<Button>()!;
    public string MiningIcon => "mining-pick";
    public StringWithTranslation MiningName => "mine.title";
    public bool FeatureIsUnlocked => MissingPacks <= 0;
    public bool ButtonIsUnlocked => _chapters.GetTopCompletedChapter() >= LiveOpsButtonEnabledChapter;

    /// <summary>
    /// With 5 packs needed and 3 opened this is 2; with 7 opened it is -2, which is why the unlock
    /// test is &lt;= 0.
    /// </summary>
    int MissingPacks => _tutorial.GetPackOpenedForEvents() - _packs.GetTotalDailyPackOpened();

    void Construct(IPanelService panels, ITutorialService tutorial, IPurpleStarsDailyPacksService packs, IPopupTextMessageService messages,
        IMainChapterService chapters, ILocalizationService localization) =>
        (_panels, _tutorial, _packs, _messages, _chapters, _localization) = (panels, tutorial, packs, messages, chapters, localization);

    void Initialize(ILiveEventsService events, IDateTimeService clock) => (_events, _clock) = (events, clock);

    public string GetLockMessage() => _localization.GetTranslation("events.locked", MissingPacks);

    /// <summary>For the next click only.</summary>
    public void OverridePanelToOpen(EEventsPanels panelType) => _overridenPanelToOpen = panelType;

    public void OnAvailableChanged()
    {
        Object.SetActive(FeatureIsUnlocked || ButtonIsUnlocked);
        // Inactive children are swapped too, or one that is shown later would still have the look
        // of the other state.
        foreach (var swaper in Object.GetComponentsInChildren<ISwaper>(includeInactive: true)) swaper.Swap(FeatureIsUnlocked);
        _notification.SetActive(_events.GetAllLiveEvents().Any(liveEvent => liveEvent.WaitsForPlayer));
    }

    protected override void OnEnabled()
    {
        _packs.OnPackOpenedChanged += OnAvailableChanged;
        _clock.OnSecondTick += OnAvailableChanged;
    }

    protected override void OnDisabled()
    {
        _packs.OnPackOpenedChanged -= OnAvailableChanged;
        _clock.OnSecondTick -= OnAvailableChanged;
    }

    void BUTTON_OnClick()
    {
        if (!FeatureIsUnlocked) _messages.ShowMessage(GetLockMessage());
        else if (!_clock.ServerTimeAvailable) _messages.ShowMessage(_localization.GetTranslation("events.offline"));
        else
        {
            _panels.Open<IEventsPanel>(new UIEventsPanelPanelData(_overridenPanelToOpen ?? EEventsPanels.LiveEvents));
            // Cleared only once the panel is opened, so a click that ended in a message leaves the
            // choice in place.
            _overridenPanelToOpen = null;
        }
    }
}
