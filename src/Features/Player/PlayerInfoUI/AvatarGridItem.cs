/*
 * Draws one profile icon and reports clicks on it. Initialize sets the whole look and keeps the id
 * and the callback; afterwards SetSelected moves the outline without touching the rest.
 */
using Brimvale.Common.Players;
using Brimvale.Engine.Drawing;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.PlayerInfo;

/// <summary>One cell of a grid of profile icons, for a screen that offers them without frames. A locked one can be chosen too.</summary>
public sealed class AvatarGridItem : Component
{
    Image _avatarImage;
    Graphic _avatarBackground;
    SceneObject _selectedOutline;
    List<SceneObject> _unlockedImages = [], _lockedImages = [];

    string _avatarIconId = "";
    Action<string>? _selectItem;

    /// <summary>
    /// A cell can be initialized again for another icon, since both image lists, the look and the
    /// outline are set either way and nothing of the former state remains.
    /// </summary>
    public void Initialize(IPlayerAvatarIconDefinition avatarIconDefinition, bool isUnlocked, bool isSelected, Action<string>? selectItem)
    {
        (_avatarIconId, _selectItem) = (avatarIconDefinition.GetDefinitionId(), selectItem);
        (_avatarImage.Sprite, _avatarBackground.Color) = (avatarIconDefinition.GetIcon(), avatarIconDefinition.GetIconBackgroundColor());
        _avatarImage.Look = isUnlocked ? Look.Plain : Look.Locked;
        foreach (var image in _unlockedImages) image.SetActive(isUnlocked);
        foreach (var image in _lockedImages) image.SetActive(!isUnlocked);
        SetSelected(isSelected);
    }

    public string GetAvatarIconId() => _avatarIconId;

    public void SetSelected(bool isSelected) => _selectedOutline.SetActive(isSelected);

    /// <summary>
    /// Doesn't ask whether the icon is locked; that is left to the callback.
    /// </summary>
    void BUTTON_SelectItem() => _selectItem?.Invoke(_avatarIconId);
}
