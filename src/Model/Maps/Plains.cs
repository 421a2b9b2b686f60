namespace Oravine.Model;

/// <summary>Ground without continents that only rises and falls widely.</summary>
/// <param name="Km">How far.</param>
public sealed class Plains(float Km, float Rugged = 0.35f) : Terrain
{
    internal override void Shape(GroundRow row)
    {
        for (var i = 0; i < row.Width; i++) row.Km[i] = Km * (1.3f * row.C[i] + 0.5f * row.A[i]);
        Array.Fill(row.Rugged, Rugged);
    }

    internal override float CraterShare(float longitude, float latitude) => 1;
}
