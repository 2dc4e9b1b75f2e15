/*
 * Shows heroes to choose from, with one kind of item for ordinary heroes and one for the champion.
 * Initialize stores the hero's ID, state and click handler and draws him unselected; SetSelected
 * then changes only the marking. A click hands the ID to the handler, and the items don't select
 * themselves, so the owner has to call SetSelected.
 */
using Brimvale.Engine.Drawing;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Guilds;

/// <summary>A hero who could go to the boss, unless he has been there.</summary>
public sealed class UIGuildBossRaidHeroSelectionItem : Component
{
    Image _heroImage;
    Shape _heroBackground;
    Text _heroLevelText;
    SceneObject _selectedFrame, _usedMark;
    string _levelTextTemplate = "raid.level";
    Color _lockedColor = Color.White, _selectedColor = Color.White, _defaultColor = Color.White;

    string _heroDefinitionId = "";
    bool _isLocked;
    Action<string>? _onClick;

    public void Initialize(string heroDefinitionId, string heroSprite, int heroLevel, bool isLocked, Action<string> onClick)
    {
        (_heroDefinitionId, _isLocked, _onClick) = (heroDefinitionId, isLocked, onClick);
        (_heroImage.Sprite, _heroImage.Look) = (heroSprite, isLocked ? Look.Grey : Look.Plain);
        _heroLevelText.SetKey(_levelTextTemplate, heroLevel);
        _usedMark.SetActive(isLocked);
        // Also sets the background, by _isLocked, so it has to follow the assignment above.
        SetSelected(false);
    }

    public void SetSelected(bool isSelected)
    {
        _selectedFrame.SetActive(isSelected);
        // Locked outranks selected: a locked hero keeps his locked colour even while the frame is
        // on.
        _heroBackground.Color = _isLocked ? _lockedColor : isSelected ? _selectedColor : _defaultColor;
    }

    public string GetHeroDefinitionId() => _heroDefinitionId;

    void BUTTON_OnClick() => _onClick?.Invoke(_heroDefinitionId);
}

/// <summary>The champion, whom the list also has for those who don't own him.</summary>
public sealed class UIGuildBossRaidBoostedHeroSelectionItem : Component
{
    SceneObject _disabledParent, _selectedParent, _defaultParent;
    Image _heroIcon;
    Text _heroLevelText;
    string _levelTextTemplate = "raid.level";

    string _heroDefinitionId = "";
    /// <summary>
    /// Means that the player doesn't own the champion. The isLocked argument of Initialize isn't
    /// stored here; it goes into isFree.
    /// </summary>
    bool _locked;
    Action<string>? _onClick;

    public void Initialize(
        string heroDefinitionId, string heroSprite, int heroLevel, bool isPurchased, bool isLocked, Action<string> onClick)
    {
        (_heroDefinitionId, _locked, _onClick) = (heroDefinitionId, !isPurchased, onClick);
        // Three cases follow: owned and free is plain, owned but locked is grey, and not owned has
        // the locked look and an icon in place of the level.
        var isFree = isPurchased && !isLocked;
        (_heroIcon.Sprite, _heroIcon.Look) = (heroSprite, isFree ? Look.Plain : isPurchased ? Look.Grey : Look.Locked);
        if (isPurchased) _heroLevelText.SetKey(_levelTextTemplate, heroLevel);
        else _heroLevelText.Value = "<icon=lock>";
        _disabledParent.SetActive(!isFree);
        _defaultParent.SetActive(isFree);
        _selectedParent.SetActive(false);
    }

    public void SetSelected(bool isSelected)
    {
        // The disabled picture doubles as the mark of a champion who isn't free. Without this
        // return the default picture would come on beside it.
        if (_locked || _disabledParent.ActiveSelf) return;
        _selectedParent.SetActive(isSelected);
        _defaultParent.SetActive(!isSelected);
    }

    void BUTTON_OnClick()
    {
        if (!_locked) _onClick?.Invoke(_heroDefinitionId);
    }
}
