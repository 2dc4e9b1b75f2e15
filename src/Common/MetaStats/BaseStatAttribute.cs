using Brimvale.Common.Localization;

namespace Brimvale.Common.MetaStats;

public interface IStatWithIcon
{
    /// <summary>The name of the stat's drawing.</summary>
    string GetIcon();
}

/// <summary>A stat that screens show by itself: attack, health and defence.</summary>
public sealed class BaseStatAttribute(string id, StatValueType valueType, float defaultValue, string textKey, string icon)
    : StatAttribute(id, valueType, defaultValue), IStatWithIcon
{
    public StringWithTranslation Name { get; } = textKey;
    public StringWithTranslation ShortName { get; } = textKey + ".short";
    public string Icon => icon;

    public string GetIcon() => icon;
}
