namespace Game;

/// <summary>Computes growth formulas at x, mostly a level, and y, a quality or a number of stars.</summary>
public static class KestGrowthFormulaCalc
{
    public static int Calc(GrowthFormula formula, int basic, int addition, int addition2, int x, int y, int align = 0) =>
        unchecked(formula switch
        {
            GrowthFormula.Normal => basic + addition * x + addition2 * y,
            GrowthFormula.LevelUp => basic + addition * (x - 1) + addition2 * y,
            GrowthFormula.LevelUpQuality => basic + addition * addition2 * (x - 1) * (y + 1),
            GrowthFormula.ExpRequire => Numbers.Truncate(MathF.Pow(addition2, x - 1) * (basic + addition * (x - 1))),
            GrowthFormula.Accumulation1 => basic + addition * ((x + 1) * x / 2),
            GrowthFormula.Accumulation2 => basic + addition2 * x + addition * (x * (x - 1) / 2),
            _ => 0,
        });

    public static float Calc(GrowthFormula formula, float basic, float addition, float addition2, float x, float y, float align = 0) =>
        formula switch
        {
            GrowthFormula.Normal => addition * x + basic + addition2 * y,
            GrowthFormula.LevelUp => (x - 1) * addition + basic + addition2 * y,
            // Not the whole-number rule: here the second addition raises the first.
            GrowthFormula.LevelUpQuality => (x - 1) * (addition2 * y + addition) + basic,
            GrowthFormula.ExpRequire => MathF.Pow(addition2, x - 1) * ((x - 1) * addition + basic),
            GrowthFormula.Accumulation1 => (x + 1) * x * 0.5f * addition + basic,
            GrowthFormula.Accumulation2 => (x - 1) * x * 0.5f * addition + basic + addition2 * x,
            _ => 0,
        };

    public static int CalcAlign(GrowthFormula formula, int basic, int addition, int addition2, int x, int y, int align) =>
        Align(Calc(formula, basic, addition, addition2, x, y), align);

    public static float CalcAlign(GrowthFormula formula, float basic, float addition, float addition2, float x, float y, float align) =>
        Align(Calc(formula, basic, addition, addition2, x, y), align);

    /// <summary>Cuts a value off to a multiple of the step; a step below 1 leaves it as it is.</summary>
    public static int Align(int v, int a) => a < 1 ? v : a * Numbers.Round((float)(v / a));

    /// <summary>Cuts a value off to a multiple of the step; a step of 0 or less leaves it as it is.</summary>
    public static float Align(float v, float a) => a <= 0 ? v : Numbers.Truncate(v / a) * a;
}
