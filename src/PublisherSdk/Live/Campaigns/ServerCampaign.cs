/*
 * Turns the deserialized form of a campaign into a working one, copying the offer ids into a list
 * of its own and attaching the conditions, if there are any.
 */
namespace Zarnok.Live.Offers.Campaigns;

/// <summary>A campaign as a document writes it.</summary>
public sealed class ServerCampaign
{
    public Conditions? campaignConditions;
    public string id = "";
    public string name = "";
    public string[] offerIds = [];

    public Campaign ToValidFormat(LiveContext context) => ConvertToValidFormat(new Campaign(context, id, name));

    public Campaign ConvertToValidFormat(Campaign campaign)
    {
        campaign.offersId = [.. offerIds];
        campaignConditions?.ToConditions(campaign, EntityType.Campaign);
        return campaign;
    }
}
