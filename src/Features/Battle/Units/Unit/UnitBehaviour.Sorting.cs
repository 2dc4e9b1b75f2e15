namespace Brimvale.Features.Battle.Units;

public sealed partial class UnitBehaviour
{
    const int BaseSortingOrder = 15;
    const float SortingOrdersPerUnit = 10;

    int _lastSortingOrder = int.MinValue;

    public event Action<int> OnSortingOrderChanged = delegate { };

    /// <summary>Its depth as a whole number: the lower a unit stands, the higher its order and the further in front it is drawn.</summary>
    public int CurrentSortingOrder => BaseSortingOrder + (int)MathF.Round(-Transform.Position.Y * SortingOrdersPerUnit);

    protected override void OnLateUpdate()
    {
        var order = CurrentSortingOrder;
        if (order != _lastSortingOrder) OnSortingOrderChanged(_lastSortingOrder = order);
    }
}
