/*
 * Stands for one slide of the migration panel and passes its index to the callback when clicked;
 * before Initialize a click does nothing.
 */
namespace Brimvale.UI.Migration;

public sealed class UIMigrationDotButton : Component
{
    public SceneObject IsCurrentVisual;

    int _index;
    Action<int>? _clickCallback;

    public void Initialize(int index, Action<int> callback) => (_index, _clickCallback) = (index, callback);

    public void SetIsCurrent(bool isCurrent) => IsCurrentVisual.SetActive(isCurrent);

    void BUTTON_Clicked() => _clickCallback?.Invoke(_index);
}
