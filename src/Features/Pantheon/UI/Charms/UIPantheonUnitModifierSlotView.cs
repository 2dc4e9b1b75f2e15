/*
 * Adds selection, clicks and celebration to the slot drawing inherited from the base class.
 * Initialize stores the callback, clears the selection and has the base draw the slot; a click
 * then hands this view to the callback. The owner calls SetSelected and the Play methods. Those
 * only play sound and motion, so after a change of the slot the owner calls RefreshSlotData first.
 */
using System.Numerics;
using Brimvale.Common.Audio;
using Brimvale.Common.Pantheon;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Pantheon;

/// <summary>A slot to choose. Charms drop into its socket, and it answers to each rise of its level.</summary>
public sealed class UIPantheonUnitModifierSlotView : UIPantheonUnitModifierSlotViewBase
{
    SceneObject _selection;
    float _selectedScale = 1.1f, _scaleDuration = 0.15f;
    string _validateSound = "charm-click", _upgradeSound = "upgrade", _unlockSound = "unlock";
    string _validateEffect = "gear-equip", _upgradeEffect = "level-reached", _unlockEffect = "gear-equip";

    IAudioService _audio;
    Action<UIPantheonUnitModifierSlotView>? _onClickCallback;

    void Initialize(IAudioService audio) => _audio = audio;

    public void Initialize(IPantheonUnitModifierSlotServiceItem slot, Action<UIPantheonUnitModifierSlotView> onClick)
    {
        _onClickCallback = onClick;
        SetSelected(false);
        Show(slot);
    }

    public void SetSelected(bool isSelected)
    {
        _selection.SetActive(isSelected);
        // Running tweens end first, or a quick change of selection would leave two of them pulling
        // towards different scales.
        Transform.KillTweens();
        Transform.ScaleTo(isSelected ? _selectedScale : 1, _scaleDuration).Eased(Ease.EaseOutBack).InRealTime();
    }

    /// <summary>The charm falls into its socket.</summary>
    public void PlayValidateAnimation()
    {
        _modifierIcon.Object.JLandInScale(duration: 0.24f, scaleFromMultiplier: 2.4f, Ease.EaseInQuad);
        // Sound and effect start at 0.22 s, just before the 0.24 s landing ends, so they meet the
        // impact.
        World.Tweens.Call(0.22f, () => Celebrate(_validateSound, _validateEffect)).InRealTime().BoundTo(this);
    }

    public void PlayUpgradeAnimation() => Celebrate(_upgradeSound, _upgradeEffect);

    public void PlayUnlockAnimation() => Celebrate(_unlockSound, _unlockEffect);

    protected override string FormatBonusText(IPantheonUnitModifierWithProgressionDefinition charm, int slotLevel) =>
        charm.BonusText(slotLevel, TextPainter.DefaultStatValueColor, _localizationService);

    void Celebrate(string sound, string effect)
    {
        _audio.PlaySfx(sound);
        World.Effects.Play(effect, Transform);
        // The reset scale is that of a selected slot, since the panel celebrates only on its
        // active slot.
        Transform.JPunchWithReset(new Vector2(_selectedScale), new Vector2(0.12f));
    }

    void BUTTON_OnClick() => _onClickCallback?.Invoke(this);
}
