namespace Game;

// Some tables know the building blocks by these second names.

/// <inheritdoc/>
public class KestTPXmlParam : KestXmlParam;

/// <inheritdoc/>
public class KestTPXmlField : KestXmlField
{
    public KestTPXmlField() => value = "";
}

/// <inheritdoc/>
public class KestTPXmlRangeInt : KestXmlRangeInt;

/// <inheritdoc/>
public class KestTPXmlRangeFloat : KestXmlRangeFloat;

/// <inheritdoc/>
public class KestTPXmlValueGrowthInt : KestXmlValueGrowthInt;

/// <inheritdoc/>
public class KestTPXmlValueGrowthFloat : KestXmlValueGrowthFloat;

/// <inheritdoc/>
public class KestTPXmlValueGrowthRangeInt : KestXmlValueGrowthRangeInt;

/// <inheritdoc/>
public class KestTPXmlValueGrowthRangeFloat : KestXmlValueGrowthRangeFloat;

/// <inheritdoc/>
public class KestTPXmlLinearCompute : KestXmlLinearCompute;
