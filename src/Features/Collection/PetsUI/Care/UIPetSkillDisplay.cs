/*
 * Draws one step of a pet's skill, open from _displayForSkillLevel on. UpdateVisuals sets the step
 * up for a pet, and TryUpdateLockState repaints it for the pet's level and plays the burst and
 * bounce if the step was just reached. _previousPetLevel links the calls: comparing it with the
 * present level tells a fresh unlock from an old one.
 */
using System.Numerics;
using Brimvale.Common.Localization;
using Brimvale.Common.Pets;
using Brimvale.Engine.Drawing;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Pets;

/// <summary>What a pet's skill does from one level on.</summary>
public sealed class UIPetSkillDisplay : Component
{
    const float BounceSeconds = 0.5f;
    const float BounceFrom = 0.8f;

    int _displayForSkillLevel = 1;
    SceneObject _lockedState;
    SceneObject _unlockedState;
    Image _icon;
    Text _descriptionText;
    Text _levelText;
    StringWithTranslation _levelString = "pets.level";
    Color _descriptionParametersColorUnlocked = new(0, 1, 0, 1);
    Color _descriptionParametersColorLocked = new(0, 1, 0, 1);
    UIPetBurst _unlockEffect;
    ILocalizationService _localization;
    int _previousPetLevel;

    public int SkillLevel => _displayForSkillLevel;

    void Construct(ILocalizationService localization) => _localization = localization;

    public void UpdateVisuals(IPetServiceItem pet)
    {
        // With both levels equal, the call below paints the step without effects.
        _previousPetLevel = pet.Level;
        _levelText.SetKey(_levelString.Key, SkillLevel);
        _icon.Sprite = pet.PetDefinition.GetSkill().Icon;
        TryUpdateLockState(pet);
    }

    public void TryUpdateLockState(IPetServiceItem pet)
    {
        var isUnlocked = pet.Level >= SkillLevel;
        _unlockedState.SetActive(isUnlocked);
        _lockedState.SetActive(!isUnlocked);
        _icon.Look = isUnlocked ? Look.Plain : Look.Grey;
        _descriptionText.Color = isUnlocked ? Palette.Ink : Palette.Quiet;
        _descriptionText.Value = pet.GetSkillDescriptionForLevel(
            _localization, SkillLevel, isUnlocked ? _descriptionParametersColorUnlocked : _descriptionParametersColorLocked);
        // Must come before the previous level is overwritten. With an increment of 10, a leap from
        // 5 to 23 skips the step at 10, as 23 is not below 20, and plays the one at 20. At the
        // maximum level the bound is one higher, so a pet that tops out at 30 can still play the
        // step at 20.
        if (ShouldPlayUnlockEffects(pet)) PlayUnlockEffects();
        _previousPetLevel = pet.Level;
    }

    /// <summary>After a leap over several steps, only the last one does.</summary>
    public bool ShouldPlayUnlockEffects(IPetServiceItem pet) => _previousPetLevel < SkillLevel && pet.Level >= SkillLevel
        && pet.Level < SkillLevel + pet.PetDefinition.GetSkill().PetLevelIncrementToNextSkillLevel + (pet.IsMaxLevel ? 1 : 0);

    void PlayUnlockEffects()
    {
        _unlockEffect.Play(Palette.Gold);
        // Ends a bounce still running, so that two tweens don't pull at the same scale.
        Transform.KillTweens();
        Transform.LocalScale = new Vector2(BounceFrom);
        Transform.ScaleTo(1, BounceSeconds).Eased(Ease.EaseOutElastic).InRealTime();
    }
}
