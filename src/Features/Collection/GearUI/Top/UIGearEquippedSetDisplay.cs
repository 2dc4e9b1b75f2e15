/*
 * Keeps the icon, name and bonus text of the worn set up to date. UpdateEquippedSet asks the gear
 * service for the current set and redraws everything from the answer, whether there is a set or
 * not. It runs on subscribing, when items are loaded and when the worn pieces change. Only the
 * last of these compares the set before and after, so opening the screen or loading items brings
 * no punch or sound.
 */
using System.Numerics;
using Brimvale.Common.Audio;
using Brimvale.Common.Gear;
using Brimvale.Common.Localization;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Gear;

/// <summary>The set whose bonus the hero has, or how to get one.</summary>
public sealed class UIGearEquippedSetDisplay : UIEventListenerBase
{
    Image _setIcon;
    Text _setText, _setDescriptionText;
    StringWithTranslation _noSetEquippedText;
    string _completedSound = "";
    IGearService _gearService;
    ILocalizationService _localizationService;
    IAudioService _audio;
    IGearSetDefinition? _shown;

    void Construct(IGearService gear, ILocalizationService texts, IAudioService audio) =>
        (_gearService, _localizationService, _audio) = (gear, texts, audio);

    protected override void Subscribe()
    {
        _gearService.OnEquippedItemsChanged += OnEquippedItemsChanged;
        _gearService.OnItemsLoaded += UpdateEquippedSet;
        UpdateEquippedSet();
    }

    protected override void Unsubscribe()
    {
        _gearService.OnEquippedItemsChanged -= OnEquippedItemsChanged;
        _gearService.OnItemsLoaded -= UpdateEquippedSet;
    }

    void OnEquippedItemsChanged()
    {
        var before = _shown;
        UpdateEquippedSet();
        // Losing the set, or changing a piece while the same set stays, ends here in silence.
        if (_shown == null || _shown == before) return;
        Transform.JPunch(new Vector2(0.15f), 0.4f);
        _audio.PlaySfx(_completedSound);
    }

    void UpdateEquippedSet()
    {
        _shown = _gearService.GetCurrentEquippedSetDefinition();
        _setIcon.Object.SetActive(_shown != null);
        _setDescriptionText.Object.SetActive(_shown != null);
        _setIcon.Sprite = _shown?.GetIcon();
        // Without a set this line carries the hint instead, while the icon and the description are
        // switched off.
        _setText.Key = _shown?.GetName() ?? _noSetEquippedText.Key;
        _setText.Color = _shown == null ? Palette.Quiet : Palette.Gold;
        _setDescriptionText.Value = _shown?.GetSetBonus().GenerateDescription(_localizationService) ?? "";
    }
}
