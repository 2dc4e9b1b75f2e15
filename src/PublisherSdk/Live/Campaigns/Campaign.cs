/*
 * Groups features of one type, relays their statuses to its conditions, and decides with CanUse
 * whether they may be offered. Its cooldown and the chains under way live in CampaignProgression,
 * while the tracker works from values that FollowStoredCooldown hands it. offersId has to be
 * filled before SyncServerFeaturesWithProgression or SetupFeature is called, since both check
 * against it.
 */
using Zarnok.Live.Core;
using Zarnok.Live.Utils;

namespace Zarnok.Live.Offers.Campaigns;

/// <summary>Features of one kind under shared conditions and one cooldown. It keeps a begun chain as it was.</summary>
public sealed class Campaign : Conditionnal
{
    readonly List<IFeature> _activeFeatures = [];
    readonly CampaignProgression _campaignProgression;
    readonly CooldownTracker _cooldownTracker = new(0);
    Type? _featureType;

    public Campaign(LiveContext context, string campaignId, string campaignName) : base(context)
    {
        (id, name) = (campaignId, campaignName);
        // Needs the name set above: the progression's file is named after it, while the blackboard
        // goes by id.
        _campaignProgression = new CampaignProgression(context, name);
        FollowStoredCooldown();
    }

    public event Action<string, IFeature>? activeFeatureStatusChanged;

    public string id { get; }
    public string name { get; }
    public List<string> offersId { get; set; } = [];

    public override IBlackboard Blackboard => _blackboard ??= new PersistentData(Context, id);

    /// <summary>
    /// The shared conditions are checked before the cooldown, and errorMessage takes the cooldown's
    /// reason once they pass.
    /// </summary>
    public override bool CanUse(ConditionFlags ignoreFlag = ConditionFlags.None)
    {
        if (!base.CanUse(ignoreFlag)) return false;
        var isResting = _cooldownTracker.IsInCooldown(Context.Clock.Now, out var reason);
        errorMessage = reason;
        return !isResting;
    }

    /// <summary>
    /// A condition that the base class accepts is tied to this campaign's id, and from then on
    /// hears the status changes of the features set up here.
    /// </summary>
    public override bool AddCondition(ICondition condition)
    {
        if (!base.AddCondition(condition)) return false;
        condition.LinkToId(id);
        activeFeatureStatusChanged += condition.OnStatusChanged;
        return true;
    }

    /// <summary>Puts the chains that are under way in the place of those that would clash with them.</summary>
    public void SyncServerFeaturesWithProgression(List<IServerFeature> serverFeatures)
    {
        // The order matters. Dropped chains go first, so that they block nothing; clashing server
        // features go next; the stored chains come last, because the clash check would remove them
        // again, their own ids being in the cache.
        _campaignProgression.ForgetAllBut(offersId);
        _campaignProgression.RemoveInvalidServerFeature(name, serverFeatures);
        _campaignProgression.AddDefaultServerFeatures(serverFeatures);
    }

    public bool SetupFeature(IFeature feature)
    {
        if (!IsFeatureCompatibleWithCampaign(feature))
            return Refuse($"Trying to add a feature {feature.GetType().Name} incompatible with campaign {name}");
        if (!offersId.Contains(feature.id))
            return Refuse($"Trying to add feature {feature.id} to a campaign that does not have this feature");

        _activeFeatures.Add(feature);
        feature.statusChanged += OnFeatureStatusChanged;
        _campaignProgression.ListenFeature(feature);
        TryToListenCooldownCondition(feature);
        return true;
    }

    /// <summary>
    /// Deleting the file leaves the data in memory as it was. Loading replaces it, and the tracker
    /// must then be given the new values.
    /// </summary>
    public void Reset()
    {
        _campaignProgression.ResetCache();
        _campaignProgression.LoadCache();
        FollowStoredCooldown();
    }

    public CampaignCache GetCachedData() => _campaignProgression.GetCachedData();

    /// <summary>
    /// The first feature checked fixes the type for the campaign. The comparison is exact, so a
    /// subclass doesn't match.
    /// </summary>
    bool IsFeatureCompatibleWithCampaign(IFeature feature) => (_featureType ??= feature.GetType()) == feature.GetType() ||
        Refuse($"All features in a campaign should be of the same type. For campaign {name} it should be {_featureType.Name}");

    /// <summary>
    /// A cooldown started by one feature's purchases becomes the cooldown of the whole campaign.
    /// </summary>
    void TryToListenCooldownCondition(IFeature feature)
    {
        if (feature.GetCondition<PurchaseConditions>() is { } purchases) purchases.cooldownStarted += OnFeatureCooldownStarted;
    }

    void OnFeatureCooldownStarted(int durationInHours, DateTime startDate)
    {
        _campaignProgression.SetCooldown(durationInHours, startDate);
        FollowStoredCooldown();
    }

    void OnFeatureStatusChanged(string status, IFeature feature) => activeFeatureStatusChanged?.Invoke(status, feature);

    /// <summary>
    /// To be called after each change of the stored cooldown, or CanUse would go on judging by the
    /// previous one.
    /// </summary>
    void FollowStoredCooldown()
    {
        _cooldownTracker.SetCooldownDurationInHours(_campaignProgression.GetCachedCooldownDuration());
        _cooldownTracker.SetCooldownStartDate(_campaignProgression.GetCachedCooldownStartDate());
    }

    bool Refuse(string reason)
    {
        Context.Log.Warning(reason);
        return false;
    }
}
