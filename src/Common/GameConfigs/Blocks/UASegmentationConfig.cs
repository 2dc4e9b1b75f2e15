namespace Brimvale.Common.GameConfigs.Configs;

/// <summary>Which players see full-screen advertisements, by the campaign that brought them.</summary>
public sealed class UASegmentationConfig
{
    public bool IsEnabled;
    public string CampaignKeysJson =
        """{"Mappings":[{"Key":"ROAS-IAP","Segment":"IAP"},{"Key":"ROAS-IAA","Segment":"Blended"},"""
        + """{"Key":"ROAS-Hybrid","Segment":"Blended"}]}""";
    public bool IsAdsForIAPForced;
    public int GracePeriodDays = 14;
    public float SpendGoal = 50.0f;
}
