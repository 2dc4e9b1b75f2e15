namespace Zarnok.Live.Offers;

/// <summary>Carries a host's own tags, and never refuses.</summary>
public sealed class CustomConditions(LiveContext context, EntityType entityType) : BaseCondition(context, entityType)
{
    public string[] tags = [];

    public override bool CanUse() => true;

    public override void Reset() { }

    public override void OnStatusChanged(string status, IFeature? feature) { }
}
