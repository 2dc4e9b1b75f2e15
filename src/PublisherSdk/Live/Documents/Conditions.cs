namespace Zarnok.Live.Offers;

/// <summary>The conditions of a feature, a campaign or a product, as a document writes them.</summary>
public sealed class Conditions
{
    const int NoCapping = 999;

    public int capping = NoCapping;
    public int frequency;
    public int cooldownAfterPurchaseInHours;
    public DateTime startDate;
    public DateTime endDate;
    public ActiveTimeConfig? activeTime;
    public List<DayOfWeek>? day;

    /// <summary>One that is written like a call names an operator.</summary>
    public string[] tags = [];

    public int purchaseLimit;

    public void ToConditions(Conditionnal target, EntityType entityType)
    {
        var context = target.Context;
        foreach (var old in target.Conditions.ToList()) target.RemoveCondition(old);

        if (capping != NoCapping || frequency != 0)
            target.AddCondition(new FrequencyConditions(context, entityType) { capping = capping, frequency = frequency });
        if (cooldownAfterPurchaseInHours > 0 || purchaseLimit > 0)
            target.AddCondition(new PurchaseConditions(context, entityType, cooldownAfterPurchaseInHours, purchaseLimit));
        if (startDate != DateTime.MinValue || endDate != DateTime.MinValue)
            target.AddCondition(new TimeConditions(context, entityType, startDate, endDate, activeTime, day));
        target.Tags.AddRange(tags);
        if (entityType == EntityType.Feature) target.AddCondition(new NonConsumableCondition(context, entityType));
    }
}

/// <summary>A relative window also ends some minutes after the first showing.</summary>
public enum ActiveTimeType { Absolute, Relative }

/// <summary>The hours of each day in which a window is open; 23:59 is the day's end.</summary>
public sealed class ActiveTimeConfig
{
    public ActiveTimeType type;
    public TimeSpan from;

    /// <summary>In minutes.</summary>
    public int duration;

    public TimeSpan to;
}
