namespace Brimvale.Common.Offers;

public enum EOfferDescriptionPanelType
{
    Default, Hero, StarterPackRevamp, Currency, Detailed, EpicGearSet, JokerBundle, NoAds, LegendaryGearSet,
}

/// <summary>Opens the popup that sells an offer. Each gameplay scene has its own.</summary>
public interface IOfferDescriptionPanelService
{
    void Open(UIOfferDescriptionPanelData? data);

    void Warmup(EOfferType offerType);
}
