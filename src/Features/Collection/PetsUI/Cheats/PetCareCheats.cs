/*
 * Adds copies to the pet the care tab shows, and fills or drains the food wallet. Nothing is
 * repainted here, because the tab listens to both amounts itself.
 */
using Brimvale.Common.Pets;

namespace Brimvale.UI.Pets;

/// <summary>The developers' buttons on the tab for a pet's care.</summary>
public sealed class PetCareCheats : Component
{
    UIPetGeneralDetailsPanel _panel;
    IPetFoodService _food;

    void Construct(IPetFoodService food) => _food = food;

    void CHEAT_BUTTON_AddCopiesClicked() => _panel.Pet.AddCopies(1000);

    void CHEAT_BUTTON_AddPetFoodClicked() => _food.AddAmount(1000);

    void CHEAT_BUTTON_AddMillionPetFoodClicked() => _food.AddAmount(1_000_000);

    void CHEAT_BUTTON_RemoveAllPetFoodClicked() => PetsScreenCheats.Empty(_food);
}
