#include <gmock/gmock.h>

#include "framework/serializer/SerializationMappings.h"
#include "framework/serializer/StoredFields.h"
#include "tests/framework/serializer/doubles/actors/Doubles.h"

namespace {

// Two things with one number would turn into each other in a child's save.
TEST(Doubles, StopTheStart) {
  const auto naming = [](const char* one, const char* other) {
    return testing::ThrowsMessage<std::logic_error>(
        testing::AllOf(testing::HasSubstr(one), testing::HasSubstr(other)));
  };
  EXPECT_THAT(SerializationMappings::WaitUntilInitialized, naming("ToyAa", "ToyBB"));
  EXPECT_THAT([] { StoredClass::Of(ClassOf<Twins>::info); }, naming("partAa", "partBB"));
}

}  // namespace
