using System.Numerics;

namespace Brimvale.Common.WorldTextPopups;

/// <summary>Lets short words float up from where something happened in a battle.</summary>
public interface IWorldTextPopupsService
{
    /// <summary>Shows a translated text; texts of one source appear one after another instead of on top of each other.</summary>
    void ShowText(string text, Vector2 worldPosition, Color color, string sourceId);
}
