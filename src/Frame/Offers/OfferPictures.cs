using Brimvale.Common.Offers;
using Brimvale.Engine.Definitions;

namespace Brimvale.UI.Offers;

/// <summary>The drawing of each kind of offer, the same in its popup, in the shop and at home.</summary>
public sealed class OfferPictures : Definition
{
    List<Picture> _pictures = [];
    string _usualSprite = "";

    public string Of(EOfferType offerType) => _pictures.Find(picture => picture.OfferTypes.Contains(offerType))?.Sprite ?? _usualSprite;

    public sealed class Picture
    {
        public List<EOfferType> OfferTypes = [];
        public string Sprite = "";
    }
}
