/*
 * Gives access to the saved campaign data. Reads return the fields as they are; the date and the
 * spending are written through Change, and the three campaign fields together through SetCampaign,
 * which then saves.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Data;

namespace Brimvale.Features.Segmentation;

public sealed class UACampaignSegmentationRepository(IDataHandler dataHandler, UACampaignSegmentationData data)
    : DataRepository<UACampaignSegmentationData>(dataHandler, data), IUACampaignSegmentationRepository
{
    public void RegisterCampaign(string? network, string campaign) => SetCampaign(network, campaign);
    public void EraseCampaign() => SetCampaign(null, null);
    public string? GetNetwork() => _data.Network;
    public string? GetCampaign() => _data.Campaign;
    public bool IsCaptured() => _data.IsCaptured;
    public long GetInstallDate() => _data.InstallDate;
    public void SetInstallDate(long installDate) => Change(ref _data.InstallDate, installDate);
    public float GetIAPSpent() => _data.IAPSpent;
    public void SetIAPSpent(float amount) => Change(ref _data.IAPSpent, amount);

    /// <summary>
    /// The captured flag follows from the campaign alone, so EraseCampaign clears it by passing
    /// null, while an unknown network does not matter.
    /// </summary>
    void SetCampaign(string? network, string? campaign)
    {
        (_data.Network, _data.Campaign, _data.IsCaptured) = (network, campaign, campaign != null);
        Save();
    }
}
