using Brimvale.Common.HexCards;
using Brimvale.Common.Pantheon;
using Brimvale.UI.HexCards;

namespace Brimvale.Features.Battle.HexCards;

/// <summary>Shows the short effects of hex cards in one lane.</summary>
public interface IHexCardWorldVfxSpawner
{
    /// <param name="sortingOrder">The unit's, to put it in front of and behind that unit.</param>
    /// <param name="ownerLaneId">The lane of the card's owner.</param>
    /// <param name="parent">Who carries it along; none leaves it where it is.</param>
    HexCardWorldVfx? Show(HexCardWorldVfxType type, int sortingOrder, Vector2 worldPosition, PantheonLaneId ownerLaneId,
        Transform? parent = null);

    HexCardWorldVfx Show(Template<HexCardWorldVfx> prefab, int sortingOrder, Vector2 worldPosition, Transform? parent = null);
}
