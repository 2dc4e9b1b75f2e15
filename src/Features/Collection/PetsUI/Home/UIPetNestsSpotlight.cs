using Brimvale.Common.Pets;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Pets;

/// <summary>While a pet waits for a nest, lifts the nests above the dim of the panel that asks for one.</summary>
public sealed class UIPetNestsSpotlight : Component
{
    Canvas _nests;
    IPetsService _pets;

    void Construct(IPetsService pets) => _pets = pets;

    protected override void OnLateUpdate() => _nests.OverrideSorting = _pets.SelectedPetForEquip != null;
}
