using System.Numerics;
using Brimvale.Common.Pets;

namespace Brimvale.Features.PetsWandering;

/// <summary>Keeps a figure in the tree house for every owned pet that neither fights nor stays indoors.</summary>
public interface IPetsWanderingService
{
    void ShowWanderingPets();

    /// <summary>The pets stay where they are until they are shown again.</summary>
    void HideWanderingPets();

    void DestroyWanderingPets();

    /// <summary>Of several, the one that is drawn in front.</summary>
    IPetServiceItem? TryGetPetAtWorldPoint(Vector2 worldPosition);
}
