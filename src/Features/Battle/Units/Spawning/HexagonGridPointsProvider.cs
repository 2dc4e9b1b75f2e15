namespace Brimvale.Features.Battle.Units;

/// <summary>The places of the player's units: a grid whose odd columns are lifted by half a cell.</summary>
public sealed class HexagonGridPointsProvider
{
    public Vector2 Center;
    public int SpawnPointsRows = 1;
    public int SpawnPointsColumns = 1;
    public Vector2 CellSize = Vector2.One;

    public Vector2 GetHexGridPosition(int row, int column)
    {
        var lift = column % 2 == 1 ? 0.5f : 0;
        return Center + CellSize * new Vector2(0.5f + column - SpawnPointsColumns * 0.5f, 0.5f + row - SpawnPointsRows * 0.5f + lift);
    }
}
