namespace Brimvale.UI.Places;

/// <summary>The first three of a ranking; a step that nobody has earned stays empty.</summary>
public sealed class UIPodium : Component
{
    List<UIPlayerPodiumAvatar> _steps = [];

    public void Show(IReadOnlyList<Place> places)
    {
        foreach (var (index, step) in _steps.Index()) step.Display(places.ElementAtOrDefault(index));
    }
}
