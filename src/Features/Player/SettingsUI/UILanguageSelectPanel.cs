/*
 * Lets the player pick a language and apply it. The items are built once, when the panel is
 * created; each opening then starts from the current language. A tap only moves the mark, and
 * nothing changes until the apply button stores the choice and reloads the main menu.
 */
using Brimvale.Common.GameFlow;
using Brimvale.Common.Localization;
using Brimvale.Common.Settings;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Settings;

public sealed class UILanguageSelectPanel : UIPanel, IUILanguageSelectPanel
{
    LanguageList _languages;
    SceneObject _itemsContainer;
    Template<UILanguageSelectItem> _itemTemplate;
    Button _applyButton;

    readonly List<UILanguageSelectItem> _items = [];
    LanguageCode _selectedLanguageCode;
    ILocalizationService _localization;
    IGameFlowService _gameFlow;
    IInstantiator _instantiator;

    void Construct(ILocalizationService localization, IGameFlowService gameFlow, IInstantiator instantiator)
    {
        _localization = localization;
        _gameFlow = gameFlow;
        _instantiator = instantiator;
    }

    public override void OnPanelCreated()
    {
        foreach (var language in _languages.Descriptions)
        {
            var item = _instantiator.Instantiate(_itemTemplate, _itemsContainer);
            item.SetLanguage(language);
            // The loop variable is new in each round, so each item keeps its own language.
            item.SetSelectedCallback(() => Select(language.LanguageCode));
            _items.Add(item);
        }
    }

    /// <summary>
    /// Drops a choice that was marked earlier but not applied.
    /// </summary>
    public override void OnShowStart() => Select(_localization.GetCurrentLanguageCode());

    void Select(LanguageCode code)
    {
        _selectedLanguageCode = code;
        foreach (var item in _items) item.SetSelected(item.LanguageDescription.LanguageCode == code);
        // Tapping another language enables the button, and going back to the current one disables
        // it again.
        _applyButton.Interactable = code != _localization.GetCurrentLanguageCode();
    }

    void BUTTON_Apply()
    {
        // Keeps a second tap from applying again while the menu reloads.
        _applyButton.Interactable = false;
        // Must come before the reload, so that the new menu is built in the chosen language.
        _localization.SetCurrentLanguageCode(_selectedLanguageCode);
        // Labels with a key follow by themselves; what panels put together in code needs the menu built anew.
        _gameFlow.ReloadMainMenu();
    }
}
