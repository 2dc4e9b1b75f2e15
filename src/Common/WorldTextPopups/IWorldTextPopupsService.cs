using System.Numerics;

namespace Brimvale.Common.WorldTextPopups;

/// <summary>Lets short words float up from where something happened in a battle.</summary>
public interface IWorldTextPopupsService
{
    /// <summary>Shows a translated text; texts of one source appear one after another instead of on top of each other.</summary>
    /// <param name="carrier">Takes the text along while it runs.</param>
    void ShowText(string text, Vector2 worldPosition, Color color, string sourceId, SceneObject? carrier = null);

    /// <summary>The same with a template of the caller's, which has a <c>TextPopUp</c>.</summary>
    void ShowText(string text, Template textPopUpPrefab, Vector2 worldPosition, Color color, string sourceId);

    void ShowText(string text, Vector2 worldPosition) => ShowText(text, worldPosition, Color.White, "");

    void ShowText(string text, Template textPopUpPrefab, Vector2 worldPosition) =>
        ShowText(text, textPopUpPrefab, worldPosition, Color.White, "");
}
