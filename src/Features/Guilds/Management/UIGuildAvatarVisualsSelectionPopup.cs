/*
 * Lets the player pick one background and one icon, and shows the two together as the result. The
 * two indexes are the whole state: clicks change one of them, and Choose redraws both rows and the
 * result from them. Nothing reaches the caller until BUTTON_Finish hands the indexes to the
 * callback, so closing in another way changes nothing.
 */
using Brimvale.Common.Guild;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Guilds;

/// <summary>Puts an emblem together from a field and an icon.</summary>
public sealed class UIGuildAvatarVisualsSelectionPopup : UIPanel<UIGuildAvatarVisualsSelectionPopupData>,
    IUIGuildAvatarVisualsSelectionPopup
{
    SceneObject _backgroundsParent, _iconsParent;
    Template _backgroundsPrefab, _iconsPrefab;
    Image _resultBackground, _resultIcon;

    readonly List<UIGuildAvatarVisualSelectionItem> _backgroundsList = [];
    readonly List<UIGuildAvatarVisualSelectionItem> _iconsList = [];

    IInstantiator _instantiator;
    int _currentBackgroundIndex, _currentIconIndex;

    void Construct(IInstantiator instantiator) => _instantiator = instantiator;

    public override void OnShowStart()
    {
        // The items must be there before Choose, which marks them and whose limits are taken from
        // their number.
        InitItems(_backgroundsList, _backgroundsParent, _backgroundsPrefab, _panelData.BackgroundsList, OnBackgroundClicked);
        InitItems(_iconsList, _iconsParent, _iconsPrefab, _panelData.IconsList, OnIconClicked);
        // A starting index past the end falls back to the last entry: 12 among 10 icons becomes 9.
        // Both lists need at least one image, since Choose reads from them by index.
        Choose(background: Math.Min(_panelData.InitialBGIndex, _backgroundsList.Count - 1),
            icon: Math.Min(_panelData.InitialIconIndex, _iconsList.Count - 1));
    }

    /// <summary>Escape leaves the emblem as it was.</summary>
    public override bool OnBackPressed()
    {
        Close();
        return true;
    }

    void InitItems(List<UIGuildAvatarVisualSelectionItem> items, SceneObject parent, Template template, List<string> images,
        Action<int> onClicked) =>
        _instantiator.AdjustUIItems(items, template, parent, images.Count, (item, index) => item.Init(index, images[index], onClicked));

    /// <summary>
    /// Each click replaces its own half and passes the other on as it was.
    /// </summary>
    void OnBackgroundClicked(int index) => ChooseByHand(index, _currentIconIndex);
    void OnIconClicked(int index) => ChooseByHand(_currentBackgroundIndex, index);

    void ChooseByHand(int background, int icon)
    {
        Choose(background, icon);
        // Only a choice by hand is animated; OnShowStart calls Choose directly, so the emblem does
        // not jump on opening.
        _resultBackground.Transform.JPunch();
    }

    void Choose(int background, int icon)
    {
        (_currentBackgroundIndex, _currentIconIndex) = (background, icon);
        // Goes through all items and not just the clicked one, so that the earlier choice loses
        // its mark.
        foreach (var (index, item) in _backgroundsList.Index()) item.SetSelected(index == background);
        foreach (var (index, item) in _iconsList.Index()) item.SetSelected(index == icon);
        _resultBackground.Sprite = _panelData.BackgroundsList[background];
        _resultIcon.Sprite = _panelData.IconsList[icon];
    }

    void BUTTON_Finish()
    {
        Close();
        // The icon goes first here, the other way round from Choose. Both are plain numbers, so
        // the compiler would not notice if they were swapped.
        _panelData.FinishCallback(_currentIconIndex, _currentBackgroundIndex);
    }
}

/// <summary>A field or an icon to choose.</summary>
public sealed class UIGuildAvatarVisualSelectionItem : Component
{
    Image _icon;
    SceneObject _selectedDock;

    int _index;
    Action<int>? _onSelect;

    /// <summary>
    /// Can be called again on the same item: index, image and handler are all replaced.
    /// </summary>
    public void Init(int index, string image, Action<int>? onSelect) => (_index, _icon.Sprite, _onSelect) = (index, image, onSelect);

    public void SetSelected(bool isSelected) => _selectedDock.SetActive(isSelected);

    void BUTTON_ItemClicked() => _onSelect?.Invoke(_index);
}
