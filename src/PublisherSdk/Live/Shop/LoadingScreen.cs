namespace Zarnok.Live.Shop;

/// <summary>Turns an icon while the shop waits for the store.</summary>
public sealed class LoadingScreen : Component
{
    // Degrees a second; below zero is clockwise.
    float _rotationSpeed = -150;
    Transform _loadingIcon;

    // In the interface y points down, so a growing angle turns clockwise.
    protected override void OnUpdate() => _loadingIcon.LocalRotation -= _rotationSpeed * Clock.RealDeltaTime;
}
