namespace Brimvale.UI.Widgets;

/// <summary>Lets the children of its object appear one after the other each time that the object is switched on.</summary>
public sealed class UIStaggeredEntrance : Component
{
    readonly UIListSpawnAnimationCoordinator _coordinator = new();
    readonly Dictionary<SceneObject, UISpawnScaleAnimator> _animators = [];
    bool _isDue;

    /// <summary>Real seconds before the first child appears.</summary>
    public float Delay { get; set; }

    public void Play()
    {
        _isDue = false;
        _coordinator.BeginRefresh();
        foreach (var (index, child) in Object.Children.Where(child => child.ActiveSelf).Index())
        {
            if (!_animators.TryGetValue(child, out var animator)) _animators[child] = animator = new UISpawnScaleAnimator(child);
            animator.Play(_coordinator.Token, Delay + _coordinator.DelayFor(index));
        }

        _coordinator.EndRefresh();
    }

    // The owner fills the list in the frame in which it is switched on.
    protected override void OnEnabled() => _isDue = true;

    protected override void OnLateUpdate()
    {
        if (_isDue) Play();
    }
}
