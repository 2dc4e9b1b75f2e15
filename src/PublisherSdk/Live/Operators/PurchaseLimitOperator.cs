using System.Globalization;

namespace Zarnok.Live.Core;

/// <summary>"PurchaseLimit(hours,times)"; either may be 0. A decorator of the host keeps the count and the date that it reads.</summary>
public sealed class PurchaseLimitOperator(LiveContext context) : BaseOperator(context)
{
    public const string purchaseCountKey = "purchaseCount";
    public const string lastPurchasedDateKey = "lastPurchaseDate";

    int _cooldownAfterPurchaseInHours;
    int _purchaseLimit;

    public override string Key => "PurchaseLimit";
    public override Type[] FieldTypes => [typeof(int), typeof(int)];

    public override void CastFields(object?[] values)
    {
        if (values.Length != 2)
        {
            Reject("requires exactly 2 parameters.");
            return;
        }
        (_cooldownAfterPurchaseInHours, _purchaseLimit) = ((int)values[0]!, (int)values[1]!);
        _isValid = _cooldownAfterPurchaseInHours > 0 || _purchaseLimit > 0;
    }

    public override bool Evaluate(IBlackboard? parameters)
    {
        if (parameters is null) return Refuse("blackboard is null.");
        var count = parameters.Get<int>(purchaseCountKey);
        if (_purchaseLimit >= 1 && count >= _purchaseLimit) return Refuse($"Purchase limit reached: {count}/{_purchaseLimit}");

        if (parameters.Get<string>(lastPurchasedDateKey) is not { Length: > 0 } text) return true;
        if (!DateTime.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind, out var last))
            return Refuse($"Failed to parse last purchase date: {text}");
        var until = last.AddHours(Math.Clamp(_cooldownAfterPurchaseInHours, 0, (int)(DateTime.MaxValue - last).TotalHours - 1));
        var now = Context.Clock.DeviceNow;
        return now >= until ? Pass() : Refuse($"In cooldown period until {until}, current time is {now}");
    }
}
