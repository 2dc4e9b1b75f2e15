/*
 * Shows a table that its caller builds in two steps. UpdateLevelsVisuals empties it and writes the
 * headings, then each call of AddRarityRateDisplay makes one line from the template. The lines are
 * not remembered here: whatever lies under the container counts as a line at the next clearing.
 */
using Brimvale.Common.Localization;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Pets;

/// <summary>A table of chances, at this level and at the next.</summary>
public sealed class UIRarityRatesDisplay : Component
{
    Template _rarityRateDisplayPrefab;
    SceneObject _rarityRatesContainer;
    List<SceneObject> _toHideOnMaxed = [];
    Text _currentLevelText;
    Text _currentText;
    Text _nextLevelText;
    StringWithTranslation _currentStringTemplate = "pets.rates.current";
    StringWithTranslation _maxedStringTemplate = "pets.rates.maxed";
    StringWithTranslation _levelStringTemplate = "pets.rates.level";
    IInstantiator _instantiator;

    void Construct(IInstantiator instantiator) => _instantiator = instantiator;

    /// <summary>Begins a table without lines.</summary>
    public void UpdateLevelsVisuals(int currentLevel, int nextLevel, bool isMaxed)
    {
        // Everything under the container goes, so nothing that must last may be placed there.
        foreach (var line in _rarityRatesContainer.Children) line.Destroy();
        _currentLevelText.SetKey(_levelStringTemplate.Key, currentLevel);
        _nextLevelText.SetKey(_levelStringTemplate.Key, nextLevel);
        _currentText.Key = (isMaxed ? _maxedStringTemplate : _currentStringTemplate).Key;
        _toHideOnMaxed.ForEach(part => part.SetActive(!isMaxed));
    }

    /// <summary>
    /// Without UpdateLevelsVisuals first, new lines join the old ones. Pass the same isMaxed to
    /// both methods, or the headings and the lines will disagree.
    /// </summary>
    public void AddRarityRateDisplay(
        StringWithTranslation rarityTitle, string rarityLabelIcon, float currentPercentage, float nextPercentage, bool isMaxed) =>
        _instantiator.Instantiate<UIRarityRateDisplay>(_rarityRateDisplayPrefab, _rarityRatesContainer)
            .UpdateVisuals(rarityTitle, rarityLabelIcon, currentPercentage, nextPercentage, isMaxed);
}
