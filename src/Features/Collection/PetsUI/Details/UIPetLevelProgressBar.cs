/*
 * Draws a pet's level on a bar labelled with milestone levels, and describes the next passive
 * bonus. UpdateVisuals binds it to a pet, and Refresh then redraws it at each level change until
 * the component is disabled or bound to another pet.
 */
using Brimvale.Common.Localization;
using Brimvale.Common.Pets;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Pets;

/// <summary>A pet's level on a stretch of milestones, with the gift that the next one brings.</summary>
public sealed class UIPetLevelProgressBar : Component
{
    const int LevelsApart = PetRarityDefinition.LevelsPerPassive;

    UIProgressBar _slider;
    Text _levelText;
    StringWithTranslation _levelString = "pets.level";

    /// <summary>At least two.</summary>
    List<Text> _levelMilestoneTexts = [];

    StringWithTranslation _nextMilestoneString = "pets.milestone";
    Text _nextMilestoneText;
    ILocalizationService _localization;
    IPetServiceItem? _petItem;

    void Construct(ILocalizationService localization) => _localization = localization;

    public void UpdateVisuals(IPetServiceItem pet)
    {
        OnDisabled();
        _petItem = pet;
        pet.OnPetLevelChanged += Refresh;
        Refresh();
    }

    protected override void OnDisabled() => _petItem?.OnPetLevelChanged -= Refresh;

    void Refresh()
    {
        var pet = _petItem!;
        _levelText.SetKey(_levelString.Key, pet.Level);

        var next = pet.GetNextPassiveLevel();
        // Zero or less is taken to mean that no passive lies ahead, and the text is hidden.
        _nextMilestoneText.Object.SetActive(next > 0);
        if (next > 0)
        {
            _nextMilestoneText.SetKey(_nextMilestoneString.Key, next,
                pet.GetPassiveDescriptionForLevel(_localization, next, _nextMilestoneText.Color));
        }

        // The labels stand at both ends of the gaps, so one label alone would give a span of 0 and
        // a division by zero below.
        var span = LevelsApart * (_levelMilestoneTexts.Count - 1);
        // Integer division finds the stretch. With 5 levels apart and 5 labels the span is 20:
        // level 20 still starts at 0 and fills the bar, while level 21 starts at 20 and shows 1 of
        // 20.
        var start = (pet.Level - 1) / span * span;
        foreach (var (index, label) in _levelMilestoneTexts.Index()) label.Value = $"{start + index * LevelsApart}";
        _slider.SetProgress(pet.Level - start, span);
    }
}
