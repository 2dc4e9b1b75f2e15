/*
 * Gives conditions their stored keys, their date handling and a common way to answer CanUse.
 * LinkToId must come before anything is stored or loaded, because the owner's id is part of the
 * key. Subclasses end CanUse with Pass or Refuse, which keep ErrorMessage in step with the result.
 */
using System.Globalization;

namespace Zarnok.Live.Offers;

/// <summary>A condition whose counters and dates are kept in the stored settings, under its owner's id.</summary>
public abstract class BaseCondition(LiveContext context, EntityType entityType) : ICondition
{
    static readonly Dictionary<EntityType, string> entityToPrefix = new()
    {
        [EntityType.Feature] = "Feature.",
        [EntityType.Campaign] = "Campaign.",
    };

    public string Prefix { get; set; } = entityToPrefix.GetValueOrDefault(entityType, "");
    public EntityType EntityType { get; set; } = entityType;
    public string ErrorMessage { get; protected set; } = "";

    protected LiveContext Context => context;
    protected string OwnerId { get; private set; } = "";
    protected DateTime Now => context.Clock.Now;

    public abstract bool CanUse();

    public virtual void LinkToId(string id) => OwnerId = id;

    public abstract void Reset();

    public abstract void OnStatusChanged(string status, IFeature? feature);

    /// <summary>
    /// For a campaign "c1" and a base key "Count" this gives "Campaign.Countc1". Changing any of
    /// the parts loses touch with values already stored.
    /// </summary>
    protected string KeyOf(string baseKey) => Prefix + baseKey + OwnerId;

    /// <summary>
    /// Clears the reason left by an earlier refusal.
    /// </summary>
    protected bool Pass()
    {
        ErrorMessage = "";
        return true;
    }

    protected bool Refuse(string reason)
    {
        ErrorMessage = reason;
        return false;
    }

    /// <summary>
    /// Written with the invariant culture, as LoadDate reads it, so a change of device language
    /// doesn't matter.
    /// </summary>
    protected void StoreDate(string baseKey, DateTime date) =>
        context.Stored.SetString(KeyOf(baseKey), date.ToString(PurchaseConditions.DateFormat, CultureInfo.InvariantCulture));

    /// <summary>The earliest date stands for none.</summary>
    protected DateTime LoadDate(string baseKey, string what)
    {
        if (!context.Stored.HasKey(KeyOf(baseKey))) return DateTime.MinValue;
        var text = context.Stored.GetString(KeyOf(baseKey));
        try
        {
            // RoundtripKind keeps the distinction between UTC and local time if the text carries
            // it.
            return DateTime.Parse(text, CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind);
        }
        catch (FormatException failure)
        {
            // An unreadable date is logged and then treated like a missing one.
            context.Log.Error($"Failed to parse the stored {what}: {text} with the following exception: {failure.Message}");
            return DateTime.MinValue;
        }
    }
}
