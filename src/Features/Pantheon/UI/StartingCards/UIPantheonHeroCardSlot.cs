/*
 * Adds choosing to a card slot: a selection mark, a click event that hands over the slot itself,
 * and the show for a card that lands. The owner decides what a click means and answers with
 * SetSelected or PlayValidateAndDeselect.
 */
using Brimvale.Common.Audio;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Pantheon;

/// <summary>A place for a starting card that can be chosen. Cards land in it.</summary>
public sealed class UIPantheonHeroCardSlot : UIPantheonHeroSelectedCardSlotItem
{
    SceneObject _selection;
    string _validateSound = "card-turn", _validateEffect = "gear-equip";

    IAudioService _audio;

    public event Action<UIPantheonHeroCardSlot>? OnClick;

    /// <summary>
    /// Goes by the equipped id and not by Card, so a slot whose card the hero has lost doesn't
    /// count as empty.
    /// </summary>
    public bool IsEmpty => string.IsNullOrEmpty(SlotServiceItem?.EquippedCardDefinitionId);

    void Initialize(IAudioService audio) => _audio = audio;

    public void SetSelected(bool isSelected) => _selection.SetActive(isSelected);

    public void PlayValidateAndDeselect()
    {
        SetSelected(false);
        Object.JLandInScale(scaleFromMultiplier: 1.5f);
        World.Effects.Play(_validateEffect, Transform);
        _audio.PlaySfx(_validateSound);
    }

    void BUTTON_OnClick() => OnClick?.Invoke(this);
}
