/*
 * Shows one pet through its featured display, with a state for locked builds, and celebrates while
 * that pet gains levels. UpdateVisuals binds the component to a pet; from then on the pet's level
 * event drives it, until the component is disabled or given another pet.
 */
using Brimvale.Common.Pets;
using Brimvale.Common.PlayerLevel;

namespace Brimvale.UI.Pets;

/// <summary>The pet itself at the head of its details. It is glad to be fed, and to be clicked.</summary>
public sealed class UIPetDetailsVisualsUpdater : Component
{
    UIFeaturedPet _featuredPet;
    SceneObject _petBuildLockedState;
    UIPetBurst _upgradeEffect;
    IPlayerLevelService _levels;
    IPetsBuildService _builds;
    IPetServiceItem? _petItem;
    int _previousPetLevel;

    void Construct(IPlayerLevelService levels, IPetsBuildService builds) => (_levels, _builds) = (levels, builds);

    public void UpdateVisuals(IPetServiceItem pet)
    {
        // Drops the handler of the pet shown before. Without this, showing the same pet twice
        // would play the effect twice for one level.
        OnDisabled();
        (_petItem, _previousPetLevel) = (pet, pet.Level);
        pet.OnPetLevelChanged += OnPetLevelChanged;
        _featuredPet.Show(pet);
        _petBuildLockedState.SetActive(_builds.AreLocked(_levels));
    }

    protected override void OnDisabled() => _petItem?.OnPetLevelChanged -= OnPetLevelChanged;

    void OnPetLevelChanged()
    {
        // The event alone doesn't tell the direction: 4 to 5 celebrates, 5 to 1 only stores the 1.
        if (_petItem!.Level > _previousPetLevel)
        {
            _upgradeEffect.Play(_petItem.Rarity.TextColor);
            _featuredPet.Cheer();
        }

        _previousPetLevel = _petItem.Level;
    }
}
