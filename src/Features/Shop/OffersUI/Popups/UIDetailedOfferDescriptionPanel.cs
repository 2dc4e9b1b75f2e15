/*
 * Lays out a bundle: one metadata entry, found by offer type, supplies both palette and picture,
 * and the previews then fill the cells. The palette goes first because the cells take their colour
 * from it.
 */
using Brimvale.Common.Offers;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Offers;

/// <summary>The popup for a bundle of many things.</summary>
public sealed class UIDetailedOfferDescriptionPanel : AUIPaletteOfferPanel, IDetailedOfferDescriptionPanel
{
    SceneObject _rewardsContainer;
    Graphic _blackBackground;
    List<DetailedOfferMetadata> _offersMetadatas = [];

    protected override void UpdateLayout()
    {
        var metadata = OfferTemplate.Find(_offersMetadatas, OfferType);
        Paint(metadata?.OfferColorScheme);
        // Only the alpha changes: a FOMO offer gets a fully opaque backdrop of the same hue.
        if (IsFomoOfferType(OfferType)) _blackBackground.Color = _blackBackground.Color.WithAlpha(1);

        _offerContent.DestroyChildren();
        // A missing picture is logged, yet the rewards still appear.
        if (metadata?.Prefab is { } picture) _instantiator.Instantiate(picture, _offerContent);
        else Log.Error($"Detailed offer top visual prefab not found for offer type {OfferType}");
        SpawnOfferRewards(_rewardsContainer, Previews, CellColor);
    }
}

public sealed class DetailedOfferMetadata : OfferTemplate
{
    public OfferColorSchemeConfigRevamp? OfferColorScheme;
}
