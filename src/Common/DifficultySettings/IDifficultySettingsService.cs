namespace Brimvale.Common.DifficultySettings;

/// <summary>How strong enemies and defence are.</summary>
public interface IDifficultySettingsService
{
    /// <summary>The health points that one point of armour is worth; always above zero.</summary>
    float GetArmorInfluence();
}
