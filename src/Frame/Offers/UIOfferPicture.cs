using Brimvale.Common.Offers;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Offers;

/// <summary>An offer's drawing out of <see cref="OfferPictures"/>, so that one template serves many kinds.</summary>
[Element("OfferPicture")]
public sealed class UIOfferPicture : Image
{
    OfferPictures _pictures;

    void Construct(DefinitionLibrary library) => _pictures = library.Get<OfferPictures>();

    /// <summary>Fills every such picture in an object.</summary>
    public static void ShowIn(SceneObject widget, EOfferType offerType)
    {
        foreach (var picture in widget.GetComponentsInChildren<UIOfferPicture>(includeInactive: true))
            picture.Sprite = picture._pictures.Of(offerType);
    }
}
