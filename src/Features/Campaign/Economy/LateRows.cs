using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Economy;

/// <summary>How columns of the sheet go on where its rows end, so that no player ever comes to the end of one.</summary>
public sealed class LateRowsConfig : Definition
{
    public List<LateRows> Columns = [];

    protected override void OnLoaded()
    {
        if (Columns.Find(column => column.Growth < 1) is { } shrinking)
            throw new InvalidDataException($"The Growth of {shrinking.Column} must be at least 1");
    }
}

public sealed class LateRows
{
    /// <summary>A column of economy.csv.</summary>
    public string Column = "";

    /// <summary>How many rows it has in the end.</summary>
    public int UntilRow;

    /// <summary>Each row is the one before times this.</summary>
    public float Growth = 1;
}
