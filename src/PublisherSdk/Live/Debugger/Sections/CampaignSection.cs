/*
 * Fills the campaign part of the debug screen: the source address with its copy buttons, then one
 * entry for each campaign. Without a client it only reports that and leaves the section unfilled.
 */
using Zarnok.Live.Offers;

namespace Zarnok.Live.Debugger;

public sealed class CampaignSection : DocumentSection
{
    CampaignSubHeader _campaignSubHeader;
    SceneObject _contentTransform;

    public void Init(FeatureClient? client)
    {
        if (client is null)
        {
            Screen.ShowTabMessage("The Debug features client is null");
            return;
        }
        ShowSource("Campaigns", client.ConfigResponse, () => client.payload, "Campaigns Server dat copied to clipboard");
        _campaignSubHeader.Init(client.GetCampaigns(), _contentTransform);
    }
}
