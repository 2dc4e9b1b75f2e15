namespace Brimvale.UI.Widgets;

/// <summary>The dot of one page of a carousel.</summary>
public sealed class UIOnboardingDot : Component
{
    /// <summary>Shown on the dot of the current page.</summary>
    public SceneObject IsCurrentVisual;

    int _index;
    Action<int>? _clickCallback;

    public void Initialize(int index, Action<int>? clickCallback) => (_index, _clickCallback) = (index, clickCallback);

    public void SetIsCurrent(bool isCurrent) => IsCurrentVisual.SetActive(isCurrent);

    public void BUTTON_Clicked() => _clickCallback?.Invoke(_index);
}
