/*
 * Shows one language with its flag and name, and reports a tap through a callback. A tap does not
 * set the mark itself: the callback's owner decides and calls SetSelected.
 */
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Settings;

/// <summary>One language of the list.</summary>
public sealed class UILanguageSelectItem : Component
{
    Image _icon;
    Text _nameText;
    SceneObject _selectedRoot;
    Action? _selected;

    /// <summary>
    /// Null until SetLanguage has been called, so call that before reading it.
    /// </summary>
    public LocalizationLanguageDescription LanguageDescription { get; private set; }

    public void SetLanguage(LocalizationLanguageDescription description)
    {
        LanguageDescription = description;
        _icon.Sprite = description.Icon;
        _nameText.Value = description.Name;
    }

    public void SetSelectedCallback(Action callback) => _selected = callback;

    public void SetSelected(bool selected) => _selectedRoot.SetActive(selected);

    void BUTTON_Select() => _selected?.Invoke();
}
