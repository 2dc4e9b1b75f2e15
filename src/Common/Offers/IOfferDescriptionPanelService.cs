namespace Brimvale.Common.Offers;

public enum EOfferDescriptionPanelType
{
    Default, Hero, StarterPackRevamp, Currency, Detailed, EpicGearSet, JokerBundle, NoAds, LegendaryGearSet,
}

/// <summary>Opens the popup that sells an offer. Nothing binds it until there is a shop, so take it as an optional parameter.</summary>
public interface IOfferDescriptionPanelService
{
    void Open(UIOfferDescriptionPanelData? data);

    void Warmup(EOfferType offerType);
}
