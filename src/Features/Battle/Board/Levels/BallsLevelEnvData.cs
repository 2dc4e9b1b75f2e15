namespace Brimvale.Features.Battle.Board;

/// <summary>The grid on which a level is written. Columns and rows count from 1; 2.5 lies between 2 and 3.</summary>
public sealed class BallsLevelEnvData : Component
{
    public float LevelWidth = BoardField.Width;
    public int LevelColumnsCount = 5;
    public int LevelRowsCount = 4;

    /// <summary>The room between two columns.</summary>
    public float WallWidth = 0.25f;

    public float GetColumnWidth() => (LevelWidth - WallWidth * (LevelColumnsCount - 1)) / LevelColumnsCount;

    /// <summary>What covers several columns also covers the room between them.</summary>
    public float GetEffectorWidth(float columns) => WallWidth * (columns - 1) + GetColumnWidth() * columns;

    public Vector2 PointAt(float column, float row) => new(
        (column - (LevelColumnsCount + 1) / 2f) * (GetColumnWidth() + WallWidth),
        float.Lerp(BoardField.RowsTop, BoardField.RowsBottom, (row - 0.5f) / LevelRowsCount));
}
