/*
 * Lets the player pick a chapter from a row of snapping cards and hands the choice to the callback
 * in the panel data. The snapped card is the focused chapter, and it decides whether the choose
 * button is locked. Taps and the button both end in SelectChapterAndClose, which checks the lock
 * again before it reports and closes.
 */
using Brimvale.Common.Audio;
using Brimvale.Common.Campaign;
using Brimvale.Common.Localization;
using Brimvale.Common.PopupTextMessage;
using Brimvale.Core.PanelService;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.FightPanel;

public sealed record ChapterSelectPanelData(Action<int>? SelectChapter) : UIPanelData;

/// <summary>The chapters side by side. Those that are won and the next one can be chosen; the road beyond is shown locked.</summary>
public sealed class ChaptersSelectPanel : UIPanel<ChapterSelectPanelData>
{
    const int ChaptersShownAhead = 122;

    RecycledList _scroller;
    Template<UIChapterItemView> _cell;
    UIButton _chooseButton;

    IMainChapterService _chapters;
    IInstantiator _instantiator;
    IAudioService _audio;
    IPopupTextMessageService _messages;
    ILocalizationService _texts;

    /// <summary>
    /// Rows count from 0 and chapters from 1, so row 4 is chapter 5.
    /// </summary>
    int FocusedChapter => _scroller.SnapIndex + 1;

    void Construct(IMainChapterService chapters, IInstantiator instantiator, IAudioService audio, IPopupTextMessageService messages,
        ILocalizationService texts) =>
        (_chapters, _instantiator, _audio, _messages, _texts) = (chapters, instantiator, audio, messages, texts);

    public override void OnShowStart()
    {
        CentreEnds();
        _scroller.Show(
            _chapters.GetTopCompletedChapter() + ChaptersShownAhead,
            parent => _instantiator.Instantiate(_cell, parent),
            (view, index) => view.Initialize(index + 1, IsLocked(index + 1), index + 1 == FocusedChapter, OnCellTapped));
        _scroller.ScrollToRow(_chapters.GetSelectedChapterLevel() - 1, glide: false);
        // The scroll moves the focus after Show has set up the list, so the cells are bound again
        // to mark the right one.
        _scroller.Reload();
        _chooseButton.Locked = IsLocked(FocusedChapter);
        // Subscribed last, so that placing the list at the start can't reach the handler and play
        // its sound.
        _scroller.SnapChanged += OnSnapChanged;
    }

    protected override void OnHideStart() => _scroller.SnapChanged -= OnSnapChanged;

    protected override void OnUpdate() => CentreEnds();

    // Lets the first and the last card stand in the middle, however wide the window is.
    void CentreEnds()
    {
        // Half of what the card leaves free: a screen 1000 wide and a card 300 wide give 350 on
        // each side.
        var side = (World.Screen.Size.X - _scroller.Cell.X) / 2;
        _scroller.Padding = new Edges(side, 0, side, 0);
    }

    /// <summary>
    /// With 5 as the top completed chapter, 6 is open and 7 is locked.
    /// </summary>
    bool IsLocked(int chapter) => chapter > _chapters.GetTopCompletedChapter() + 1;

    void OnSnapChanged(int index)
    {
        _audio.PlaySfx("slider");
        _chooseButton.Locked = IsLocked(FocusedChapter);
        foreach (var view in _scroller.GetComponentsInChildren<UIChapterItemView>()) view.SetFocused(view.Level == FocusedChapter);
    }

    void OnCellTapped(int chapter)
    {
        if (IsLocked(chapter)) _scroller.SnapTo(chapter - 1);
        else SelectChapterAndClose(chapter);
    }

    void BUTTON_SelectChapter() => SelectChapterAndClose(FocusedChapter);

    /// <summary>
    /// Names the chapter before the focused one, which has to be won first.
    /// </summary>
    void BUTTON_Locked() => _messages.ShowMessage(_texts.GetTranslation("home.chapterLocked", FocusedChapter - 1));

    void SelectChapterAndClose(int chapter)
    {
        // A second tap while the panel closes must not report another choice.
        if (IsLocked(chapter) || PanelState == EUIPanelState.Closing) return;
        _panelData?.SelectChapter?.Invoke(chapter);
        Close();
    }
}
