namespace Brimvale.Common.Analytics;

/// <summary>Decides, by the campaign that brought the player, whether full-screen advertisements show.</summary>
public interface IUACampaignSegmentationService
{
    IUACampaignSegmentationRepository CampaignSegmentationRepository { get; }

    /// <summary>The callback hears what the answer rests on: network, segment, campaign and two flags.</summary>
    bool ShouldShowFullScreenAd(Action<string?, SegmentType, string?, bool, bool>? callback = null);

    string GetDebugInfo();
}

/// <summary>Remembers the campaign that brought the player, and what they have spent since.</summary>
public interface IUACampaignSegmentationRepository
{
    void RegisterCampaign(string? network, string campaign);
    void EraseCampaign();
    string? GetNetwork();
    string? GetCampaign();
    bool IsCaptured();
    long GetInstallDate();
    void SetInstallDate(long installDate);
    float GetIAPSpent();
    void SetIAPSpent(float amount);
}
