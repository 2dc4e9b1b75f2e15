namespace Zarnok.Live.Core;

/// <summary>"Frequency(attempts,showings)". A decorator of the host keeps the counts that it reads.</summary>
public sealed class FrequencyOperator(LiveContext context) : BaseOperator(context)
{
    public const string triedCountKey = "triedCount";
    public const string triggerCountKey = "triggerCount";
    public const string shownOnceKey = "shownOnce";

    int _frequency;
    int _capping;

    public override string Key => "Frequency";
    public override Type[] FieldTypes => [typeof(int), typeof(int)];

    public override void CastFields(object?[] values)
    {
        (_frequency, _capping) = ((int)values[0]!, (int)values[1]!);
        _isValid = _frequency > 0 && _capping > 0;
    }

    public override bool Evaluate(IBlackboard? parameters)
    {
        if (parameters is null) return Refuse("blackboard is null.");
        var (tried, triggered) = (parameters.Get<int>(triedCountKey), parameters.Get<int>(triggerCountKey));
        if (_capping >= 1 && triggered >= _capping) return Refuse($"Capping reached: {triggered}/{_capping}");
        if (parameters.Get<int>(shownOnceKey) < 1 || _frequency < 1 || tried < _frequency) return true;
        return Refuse($"Frequency limit reached: {tried}/{_frequency}");
    }
}
