/*
 * Numbers traits in groups that start at multiples of 100, so organ_2 is 202: group 2, index 2.
 */
namespace Lamplight.Game.People;

/// <summary>Traits of a person, named after their texts.</summary>
public enum attrType
{
    /// <summary>
    /// Members without a number count on from the one before: inserting one shifts the rest of its
    /// group.
    /// </summary>
    healthAndAge_0, healthAndAge_1, healthAndAge_2, healthAndAge_3, healthAndAge_4, healthAndAge_5, healthAndAge_6,
    healthAndAge_7, healthAndAge_8, healthAndAge_9, body_0 = 100, body_1, body_2, body_3, body_4, body_5, body_6,
    body_7, body_8, body_9, body_10, body_11, body_12, body_13, body_14, body_15, body_16, body_17, body_18,
    body_19, organ_0 = 200, organ_1, organ_2, organ_3, organ_4, organ_5, exp_0 = 300, exp_1, exp_2, exp_3, exp_4,
    exp_5, exp_6, exp_7, exp_8, exp_9, Psychology_0 = 400, Psychology_1, Psychology_2, Psychology_3, Psychology_4,
    Psychology_5, character_0 = 500, character_1, character_2, character_3, character_4, character_5,
}
