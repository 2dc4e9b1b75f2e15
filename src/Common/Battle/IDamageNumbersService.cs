using System.Numerics;

namespace Brimvale.Common.Battle;

/// <summary>Lets the numbers of hits and heals float over the fighters.</summary>
public interface IDamageNumbersService
{
    /// <summary>Shows a number over a unit whose feet are at that point; those of one group and sign merge unless critical.</summary>
    void ShowDNP_Number(BigFloat damage, Color color, Vector2 worldPosition, bool isCrit, bool showPlusSign, bool isEnemy, int groupID);
}
