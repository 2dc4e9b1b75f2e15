namespace Zarnok.Live.Offers.Campaigns;

/// <summary>What is stored of a campaign: its cooldown, and the chains that are under way.</summary>
public sealed class CampaignCache
{
    public List<string> featuresId = [];

    /// <summary>In hours.</summary>
    public int cooldownDuration;

    public DateTime cooldownStartDate;
    public List<IServerFeature> features = [];

    public List<IServerFeature> GetFeatures() => features;

    public void Add(IServerFeature feature)
    {
        if (features.Contains(feature)) return;
        features.Add(feature);
        featuresId.Add(feature.id);
    }

    public void Remove(IServerFeature feature)
    {
        if (features.Remove(feature)) featuresId.Remove(feature.id);
    }

    /// <summary>Whether it can stand beside the stored ones: it has neither the id nor the type of one.</summary>
    public bool IsValid(IServerFeature feature) => !featuresId.Contains(feature.id) && !features.Exists(held => held.type == feature.type);

    public void SetCooldown(int duration, DateTime startDate) => (cooldownDuration, cooldownStartDate) = (duration, startDate);

    public int GetCooldownDuration() => cooldownDuration;

    public DateTime GetCooldownStartDate() => cooldownStartDate;
}
