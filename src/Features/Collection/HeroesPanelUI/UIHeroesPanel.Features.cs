/*
 * Decides whether the gear, pets and skins buttons are open, locked or hidden, and what a press on
 * them does. ShowFeatureButtons works this out at each showing of the tab, and a lesson may later
 * open the gear or pets button through the same setters. Open buttons lead to their panels, while
 * locked ones give a reason through HeroShortfalls.
 */
using Brimvale.Common.Customization;
using Brimvale.Common.Gear;
using Brimvale.Common.Pets;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.HeroesPanel;

// The ways to gear, pets and skins.
public sealed partial class UIHeroesPanel
{
    Button gearButtonNormal, petsButtonNormal, skinsButtonNormal;
    SceneObject gearButtonLocked, petsButtonLocked, skinsButtonLocked;

    ITutorialService _tutorial;
    IPlayerLevelService _levels;
    HeroShortfalls _shortfalls;

    void Construct(ITutorialService tutorial, IPlayerLevelService levels, IInstantiator instantiator) =>
        (_tutorial, _levels, _shortfalls) = (tutorial, levels, instantiator.Create<HeroShortfalls>());

    void ShowFeatureButtons()
    {
        // A finished lesson is not enough: the panel service must also be able to open the panel.
        SetGearButtonActive(_tutorial.GetIsGearCompleted() && _panelService.CanOpen<IGearPanel>());
        SetPetButtonActive(_tutorial.GetIsPetsCompleted() && _config.PetsConfig.IsEnabled && _panelService.CanOpen<IUIPetsPanel>());
        skinsButtonNormal.Object.SetActive(_panelService.CanOpen<ICustomizationPanel>());
        // Read back from the open button, so that exactly one of the two skins buttons is active.
        skinsButtonLocked.SetActive(!skinsButtonNormal.Object.ActiveSelf);
    }

    void SetGearButtonActive(bool active) => Show(FeatureEnum.Gear, gearButtonNormal, gearButtonLocked, active);
    void SetPetButtonActive(bool active) => Show(FeatureEnum.Pets, petsButtonNormal, petsButtonLocked, active);

    // A feature that no level opens has no button at all.
    void Show(FeatureEnum feature, Button normal, SceneObject locked, bool active)
    {
        // Level 0 is a real unlock level; only a negative one hides both buttons. With level 4 and
        // active false, the locked button shows alone.
        var exists = _levels.GetFeatureUnlockLevel(feature) >= 0;
        normal.Object.SetActive(exists && active);
        locked.SetActive(exists && !active);
    }

    void ShowComingSoon() => _shortfalls.Refuse("heroes.comingSoon");
    /// <summary>
    /// Levels count from 0 in the service but from 1 on the screen, so unlock level 4 is announced
    /// as 5.
    /// </summary>
    void ShowLevelOf(FeatureEnum feature) => _shortfalls.Refuse("heroes.opensAt", _levels.GetFeatureUnlockLevel(feature) + 1);

    void BUTTON_OpenGearPanel() => _panelService.Open<IGearPanel>();
    void BUTTON_OpenPetsPanel() => _panelService.Open<IUIPetsPanel>();
    void BUTTON_OpenSkinsPanel() => _panelService.Open<ICustomizationPanel>();
    void BUTTON_LockedGear() => ShowLevelOf(FeatureEnum.Gear);
    void BUTTON_LockedPets() => ShowLevelOf(FeatureEnum.Pets);
    void BUTTON_LockedSkins() => ShowComingSoon();

    void BUTTON_Pets()
    {
        // The config is asked first, since reaching a level doesn't help while pets are switched
        // off.
        if (!_config.PetsConfig.IsEnabled) ShowComingSoon();
        else if (!_levels.IsFeatureLevelReached(FeatureEnum.Pets)) BUTTON_LockedPets();
    }
}
