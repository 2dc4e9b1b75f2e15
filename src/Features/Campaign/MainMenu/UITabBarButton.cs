using Brimvale.Common.Audio;
using Brimvale.Common.Campaign;
using Brimvale.Common.GameFlow;
using Brimvale.Common.Localization;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.PopupTextMessage;
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Interface;
using Brimvale.UI.Notifications;

namespace Brimvale.UI.MainMenu;

/// <summary>One tab: icon and name, or a lock that says what opens it. The open tab grows onto a raised plate.</summary>
public sealed class UITabBarButton : Component
{
    const float TipSeconds = 1.5f;

    public EMainMenuPanels PanelType;

    public SceneObject TouchArea;
    public Image Icon;
    public StringWithTranslation Name;

    Text _label;
    SceneObject _face;
    SceneObject _highlight;
    SceneObject _lock;
    float _scale = 1.4f;
    float _duration = 0.2f;

    ITutorialService _tutorialService;
    IMainChapterService _chapters;
    IPlayerLevelService _levels;
    IPopupTextMessageService _messages;
    ILocalizationService _texts;
    IAudioService _audio;
    Action? _onClick;
    Func<bool>? _goHome;
    bool _isBuilt;
    bool _isOpenForLesson;
    bool _isSelected;
    (string? Icon, StringWithTranslation Name, Action? OnClick)? _beforeOverride;

    /// <summary>The player has pressed the tab while it was unlocked.</summary>
    public event Action? OnOpened;

    /// <summary>Another tab was selected, whether this one was before or not.</summary>
    public event Action? OnDeselect;

    public bool IsLocked => _lock.ActiveSelf;

    bool IsUnlockedByTutorial => PanelType switch
    {
        EMainMenuPanels.Shop => _chapters.GetTopCompletedChapter() + 1 >= _tutorialService.GetChapterIndexForShop(),
        EMainMenuPanels.Gear => _tutorialService.GetIsGearCompleted(),
        EMainMenuPanels.Heroes => _tutorialService.GetIsHeroesCompleted(),
        EMainMenuPanels.Guilds => _tutorialService.GetIsGuildCompleted() || _levels.HasUnlocked(FeatureEnum.Guild),
        EMainMenuPanels.EndGame => _tutorialService.GetPantheonStartCollectingStarsCompleted(),
        EMainMenuPanels.Deck => _tutorialService.GetIsCardUpgradeCompleted(),
        _ => true,
    };

    string UnlockTip => PanelType switch
    {
        _ when !_isBuilt => _texts.GetTranslation("home.tab.toCome", _texts.GetTranslation(Name)),
        EMainMenuPanels.Shop => _tutorialService.GetShopUnlockTip(),
        EMainMenuPanels.Gear => _tutorialService.GetGearUnlockTip(),
        EMainMenuPanels.Heroes => _tutorialService.GetHeroesUnlockTip(),
        EMainMenuPanels.Guilds => _tutorialService.GetGuildsUnlockTipRevamp(),
        EMainMenuPanels.EndGame => _tutorialService.GetEndGameUnlockTipRevamp(),
        EMainMenuPanels.Deck => _tutorialService.GetDeckUnlockTipRevamp(),
        _ => "",
    };

    // Levels are often reached on another tab, and the lesson that opens this one begins at home.
    bool WaitsForItsLesson => _isBuilt && PanelType switch
    {
        EMainMenuPanels.Gear => _levels.HasUnlocked(FeatureEnum.Gear),
        EMainMenuPanels.Heroes => _levels.HasUnlocked(FeatureEnum.Heroes),
        _ => false,
    };

    void Construct(ITutorialService tutorial, IMainChapterService chapters, IPlayerLevelService levels, IPopupTextMessageService messages,
        ILocalizationService texts, IAudioService audio) =>
        (_tutorialService, _chapters, _levels, _messages, _texts, _audio) = (tutorial, chapters, levels, messages, texts, audio);

    /// <param name="goHome">Opens the fight tab; false when it is open.</param>
    public void Initialize(Action onClick, Func<bool> goHome, bool isBuilt)
    {
        (_onClick, _goHome, _isBuilt) = (onClick, goHome, isBuilt);
        UpdateUIForTutorial();
    }

    public void UpdateUIForTutorial() => SetLockForTutorialActive(!_isBuilt || !(_isOpenForLesson || IsUnlockedByTutorial));

    /// <summary>The tab that is being taught is open before its lesson's flag is set.</summary>
    public void OpenForLesson()
    {
        _isOpenForLesson = true;
        UpdateUIForTutorial();
    }

    /// <summary>The lock takes the place of icon, name and badge.</summary>
    public void SetLockForTutorialActive(bool active)
    {
        _lock.SetActive(active);
        _face.SetActive(!active);
    }

    // Unseen rather than switched off, so that the icon keeps a place to fly to.
    public void SetIconAndNameAndNotificationActive(bool active) => _face.GetOrAddComponent<CanvasGroup>().Alpha = active ? 1 : 0;

    public void SetNotificationActive(bool active)
    {
        foreach (var badge in GetComponentsInChildren<UINotification>(includeInactive: true)) badge.IsHidden = !active;
    }

    public (SceneObject Button, Image Icon, StringWithTranslation Name) GetButtonInfo() => (TouchArea, Icon, Name);

    /// <summary>Lends the tab to another purpose; what is null stays as it is.</summary>
    public void OverrideBehaviour(string? icon, StringWithTranslation? name, Action? onClick)
    {
        _beforeOverride ??= (Icon.Sprite, Name, _onClick);
        Become(icon ?? Icon.Sprite, name ?? Name, onClick ?? _onClick);
    }

    public void ResetOverrideBehaviour()
    {
        if (_beforeOverride is var (icon, name, onClick)) Become(icon, name, onClick);
        _beforeOverride = null;
    }

    public bool GetIsSelected() => _isSelected;

    public void SetSelected(bool isSelected)
    {
        _isSelected = isSelected;
        if (!isSelected) OnDeselect?.Invoke();
        _highlight.SetActive(isSelected);

        // The plate is wider than a tab, and must lie over its neighbours.
        if (isSelected) Object.SiblingIndex = int.MaxValue;
        _face.Transform.KillTweens();
        _face.Transform.ScaleTo(isSelected ? _scale : 1, _duration).Eased(Ease.EaseOutBack).InRealTime();
    }

    protected override void OnEnabled()
    {
        _tutorialService.OnLessonsChanged += UpdateUIForTutorial;
        _chapters.OnTopCompletedChapterChanged += UpdateUIForTutorial;
        _levels.OnPlayerLevelChanged += UpdateUIForTutorial;
    }

    protected override void OnDisabled()
    {
        _tutorialService.OnLessonsChanged -= UpdateUIForTutorial;
        _chapters.OnTopCompletedChapterChanged -= UpdateUIForTutorial;
        _levels.OnPlayerLevelChanged -= UpdateUIForTutorial;
    }

    void Become(string? icon, StringWithTranslation name, Action? onClick) =>
        (Icon.Sprite, Name, _label.Key, _onClick) = (icon, name, name.Key, onClick);

    void BUTTON_OnClick()
    {
        if (IsLocked)
        {
            if (!WaitsForItsLesson || _goHome?.Invoke() != true) OnLockClick();
            return;
        }

        // It opens as soon as its level is reached, often on another tab, and needs no pointer once it was found without one.
        if (PanelType == EMainMenuPanels.Guilds) _tutorialService.SetIsGuildCompleted(true);
        _onClick?.Invoke();
        OnOpened?.Invoke();
    }

    void OnLockClick()
    {
        _lock.Transform.KillTweens(complete: true);
        _lock.Transform.PunchRotation(30, 0.5f).InRealTime();
        _audio.PlaySfx("error");
        _messages.ShowMessage(UnlockTip, TipSeconds);
    }
}
