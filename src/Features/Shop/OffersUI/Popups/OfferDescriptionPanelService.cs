/*
 * Opens an offer's popup, or loads its template ahead of time. Both ways ask the config for the
 * kind and then the template, and quietly do nothing when there is none. Neither waits for its
 * task; a failure only reaches the log.
 */
using Brimvale.Common.Offers;
using Brimvale.Common.PanelService;

namespace Brimvale.UI.Offers;

public sealed class OfferDescriptionPanelService(IPanelService panels, IOfferDescriptionPanelRevampConfig config)
    : IOfferDescriptionPanelService
{
    public void Open(UIOfferDescriptionPanelData? data)
    {
        if (data == null) return;

        // Data without an offer config counts as NotSet, which the table maps to the Default kind.
        var kind = config.GetPanelType(data.GetOfferConfig()?.GetOfferType() ?? EOfferType.NotSet);
        if (config.GetWarmupReference(kind) is not { } template) return;

        // The kind chooses both the template and the interface it is opened as. A new kind
        // therefore needs an arm here as well as a table entry, or it opens as
        // IOfferDescriptionPanel.
        var opening = kind switch
        {
            EOfferDescriptionPanelType.Hero => OpenAs<IHeroOfferDescriptionPanel>(),
            EOfferDescriptionPanelType.StarterPackRevamp => OpenAs<IOfferDescriptionPanelStarterPackRevamp>(),
            EOfferDescriptionPanelType.Currency => OpenAs<ICurrencyOfferDescriptionPanel>(),
            EOfferDescriptionPanelType.Detailed => OpenAs<IDetailedOfferDescriptionPanel>(),
            _ => OpenAs<IOfferDescriptionPanel>(),
        };
        opening.LogFailure();

        Task OpenAs<T>() => panels.OpenAsync<T>(template, container: null, data);
    }

    public void Warmup(EOfferType offerType)
    {
        if (config.GetWarmupReference(config.GetPanelType(offerType)) is { } template) panels.WarmupAsync(template).LogFailure();
    }
}
