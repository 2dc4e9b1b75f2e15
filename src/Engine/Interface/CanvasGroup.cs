namespace Brimvale.Engine.Interface;

/// <summary>Fades an object of the interface with everything in it, or takes it out of the pointer's reach.</summary>
public sealed class CanvasGroup : Component
{
    public float Alpha { get; set; } = 1;

    /// <summary>When off, the controls inside still stop the pointer but don't answer it.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>When off, the pointer passes through everything inside.</summary>
    public bool BlocksRaycasts { get; set; } = true;

    /// <summary>The product of the alphas of all groups at and above <paramref name="target"/>.</summary>
    public static float AlphaOf(SceneObject? target) =>
        target is null ? 1 : AlphaOf(target.Parent) * (target.GetComponent<CanvasGroup>() is { Enabled: true } group ? group.Alpha : 1);

    /// <summary>Whether no group at or above <paramref name="target"/> forbids input.</summary>
    public static bool AllowsInput(SceneObject target)
    {
        for (var at = target; at != null; at = at.Parent)
        {
            if (at.GetComponent<CanvasGroup>() is { Enabled: true, Interactable: false }) return false;
        }

        return true;
    }
}
